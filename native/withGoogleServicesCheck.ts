import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { type ConfigPlugin, withDangerousMod } from 'expo/config-plugins';

interface GoogleServices {
  client?: { client_info?: { android_client_info?: { package_name?: string } } }[];
}

const appsIn = {
  android: (file: string) =>
    (JSON.parse(file) as GoogleServices).client?.map((app) => app.client_info?.android_client_info?.package_name) ?? [],
  ios: (file: string) => [file.match(/<key>BUNDLE_ID<\/key>\s*<string>([^<]*)/)?.[1]],
};

/** Stops the build if the Firebase file is for another app. Otherwise, it would fail later with an unclear message. */
const withGoogleServicesCheck: ConfigPlugin = (config) => {
  for (const system of ['android', 'ios'] as const)
    config = withDangerousMod(config, [
      system,
      (mod) => {
        const app = system === 'android' ? mod.android?.package : mod.ios?.bundleIdentifier;
        const file = mod[system]?.googleServicesFile ?? '';
        const apps = appsIn[system](readFileSync(resolve(mod.modRequest.projectRoot, file), 'utf8'));
        if (!apps.includes(app))
          throw new Error(
            `${file} is for ${apps.join(', ')}, but this app is ${app}. Add the app in the Firebase console, download its file, and set GOOGLE_SERVICES_${system.toUpperCase()} to the file's path.`,
          );
        return mod;
      },
    ]);
  return config;
};

export default withGoogleServicesCheck;
