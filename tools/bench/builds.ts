import { spawnSync } from 'node:child_process';
import { startStandIn } from '../../stand-in/server.ts';
import { commandLine } from '../commandLine.ts';
import { buildSettings } from '../settings.ts';

/** Builds an app for the browser. By default, that is the real app. */
export const build = (folder: string, entry?: string) => {
  const { status, stderr } = spawnSync(
    ...commandLine('expo', ['export', '--platform', 'web', '--output-dir', folder]),
    { env: { ...process.env, CI: '1', ...(entry && { APP_ENTRY: entry }) }, encoding: 'utf8' },
  );
  if (status !== 0) throw new Error(stderr);
};

export const serve = async (appFolder: string) => {
  const { port, close } = await startStandIn({ port: 0, appFolder, settings: buildSettings(), isLively: false });
  const origin = `http://localhost:${port}`;
  return { origin, address: `${origin}/app/`, close };
};
