import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from '@playwright/test';
import { commandLine } from './commandLine.ts';

/** `chromium-headless-shell` comes first, because the browser tests take a quarter less time in it. */
const commandNames = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome.exe',
];
const usualPaths = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
];

const findInstalled = () => {
  const folders: string[] = (process.env.PATH ?? '').split(delimiter);
  const onPath = commandNames.flatMap((name) => folders.map((folder) => join(folder, name)));
  const paths = [process.env.CHROMIUM ?? '', ...onPath, ...usualPaths, chromium.executablePath()];
  return paths.find((path) => path !== '' && existsSync(path));
};

const succeeds = (command: string, args: string[]) =>
  spawnSync(command, args, { stdio: ['ignore', 'ignore', 'inherit'] }).status === 0;

/** Returns the path of an installed browser. If there is none, installs one with `apt-get` or Playwright. */
export const findBrowser = (): string | undefined => {
  const path = findInstalled();
  if (path) return path;
  console.log('Installing a browser for the tests ...');
  const canUseApt = process.getuid?.() === 0 && existsSync('/usr/bin/apt-get');
  const isInstalled =
    (canUseApt &&
      succeeds('apt-get', ['update', '-qq']) &&
      succeeds('apt-get', ['install', '-y', '-qq', 'chromium-headless-shell'])) ||
    succeeds(...commandLine('playwright', ['install', 'chromium']));
  return isInstalled ? findInstalled() : undefined;
};
