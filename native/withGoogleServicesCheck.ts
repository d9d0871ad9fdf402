import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import type { ExpoConfig } from 'expo/config';
import { type ConfigPlugin, withDangerousMod } from 'expo/config-plugins';

interface GoogleServices {
  client?: { client_info?: { android_client_info?: { package_name?: string } } }[];
}

/** Finds the ids of the apps that a Firebase file is for. */
const readAppIds = {
  android: (file: string) =>
    (JSON.parse(file) as GoogleServices).client?.map((app) => app.client_info?.android_client_info?.package_name) ?? [],
  ios: (file: string) => [file.match(/<key>BUNDLE_ID<\/key>\s*<string>([^<]*)/)?.[1]],
};

const checkFile = (config: ExpoConfig, system: 'android' | 'ios') =>
  withDangerousMod(config, [
    system,
    (mod) => {
      const ownId = system === 'android' ? mod.android?.package : mod.ios?.bundleIdentifier;
      const file = mod[system]?.googleServicesFile ?? '';
      const ids = readAppIds[system](readFileSync(resolve(mod.modRequest.projectRoot, file), 'utf8'));
      if (!ids.includes(ownId))
        throw new Error(
          `${file} is for ${ids.join(', ')}, but this app is ${ownId}. Add the app in the Firebase console, download its file, and set GOOGLE_SERVICES_${system.toUpperCase()} to the file's path.`,
        );
      return mod;
    },
  ]);

/** Stops the build if the Firebase file is for another app. Otherwise, it would fail later with an unclear message. */
const withGoogleServicesCheck: ConfigPlugin = (config) => checkFile(checkFile(config, 'android'), 'ios');

export default withGoogleServicesCheck;
