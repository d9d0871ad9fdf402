import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from '@playwright/test';
import { commandLine } from './commandLine.ts';

/** The first is Debian's, without a window: the journeys take a quarter less time in it. */
const names = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome.exe',
];
const usual = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
];

const installed = () => {
  const folders: string[] = (process.env.PATH ?? '').split(delimiter);
  const onPath = names.flatMap((name) => folders.map((folder) => join(folder, name)));
  const paths = [process.env.CHROMIUM ?? '', ...onPath, ...usual, chromium.executablePath()];
  return paths.find((path) => path !== '' && existsSync(path));
};

const attempt = (command: string, args: string[]) =>
  spawnSync(command, args, { stdio: ['ignore', 'ignore', 'inherit'] }).status === 0;

/** A browser for the journeys: one that is here, else one from the system's packages or the test tool's own download. */
export const findBrowser = (): string | undefined => {
  const here = installed();
  if (here) return here;
  console.log('Installing a browser for the tests ...');
  const isSystemOurs = process.getuid?.() === 0 && existsSync('/usr/bin/apt-get');
  const isDone =
    (isSystemOurs &&
      attempt('apt-get', ['update', '-qq']) &&
      attempt('apt-get', ['install', '-y', '-qq', 'chromium-headless-shell'])) ||
    attempt(...commandLine('playwright', ['install', 'chromium']));
  return isDone ? installed() : undefined;
};
