import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from '@playwright/test';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome.exe'];
const usual = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
];

const installed = () => {
  const folders: string[] = (process.env.PATH ?? '').split(delimiter);
  const onPath = folders.flatMap((folder) => names.map((name) => join(folder, name)));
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
      attempt('apt-get', ['install', '-y', '-qq', 'chromium'])) ||
    attempt('playwright', ['install', 'chromium']);
  return isDone ? installed() : undefined;
};
