// Runs `tools/NAME.ts` for every npm command, after installing the packages if `package-lock.json` has changed. Uses
// the Node version from the packages, because the machine's own may be too old.
import { spawn, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('../', import.meta.url));
const [name, ...args] = process.argv.slice(2);

const installPackages = () => {
  const hashFile = join(root, 'node_modules', '.installed');
  const lockHash = createHash('sha256')
    .update(readFileSync(join(root, 'package-lock.json')))
    .digest('hex');
  if (existsSync(hashFile) && readFileSync(hashFile, 'utf8') === lockHash) return;
  console.log('Installing packages (a minute or two the first time) ...');
  const shell = process.platform === 'win32';
  // Hides npm's warnings that the machine's Node is too old, because the commands don't run on it.
  const { status } = spawnSync('npm', ['ci', '--loglevel=error'], { cwd: root, stdio: 'inherit', shell });
  if (status !== 0) {
    console.error('The packages could not be installed: see the lines above. Is the network reachable?');
    process.exit(1);
  }
  writeFileSync(hashFile, lockHash);
};

installPackages();
const commandFolder = join(root, 'node_modules', '.bin');
const child = spawn('node', [join(root, 'tools', `${name}.ts`), ...args], {
  cwd: root,
  stdio: 'inherit',
  env: {
    ...process.env,
    PATH: `${commandFolder}${delimiter}${process.env.PATH}`,
    EXPO_OFFLINE: '1',
    EXPO_NO_TELEMETRY: '1',
    // The tools import files from `src`, and Node would warn that `package.json` has no `type`. It can't have the type
    // "module", because some of the configuration files use `require`.
    NODE_OPTIONS: `${process.env.NODE_OPTIONS ?? ''} --disable-warning=MODULE_TYPELESS_PACKAGE_JSON`.trim(),
  },
});
// Passes signals on to the command, so that it can stop the processes that it has started. Waits for it to exit.
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => child.kill(signal));
child.on('exit', (code, signal) => process.exit(code ?? (signal === 'SIGINT' ? 130 : 1)));
