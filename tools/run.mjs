// The door to every command of this project: installs what is missing, then runs tools/NAME.ts with the
// Node that the packages bring along, since the one on the machine may be older than they need.
import { spawn, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('../', import.meta.url));
const [name, ...rest] = process.argv.slice(2);

const installPackages = () => {
  const mark = join(root, 'node_modules', '.installed');
  const lock = createHash('sha256')
    .update(readFileSync(join(root, 'package-lock.json')))
    .digest('hex');
  if (existsSync(mark) && readFileSync(mark, 'utf8') === lock) return;
  console.log('Installing packages (a minute or two the first time) ...');
  const shell = process.platform === 'win32';
  // Without "error" npm prints a page of warnings about the machine's Node, which then does not matter.
  const { status } = spawnSync('npm', ['ci', '--loglevel=error'], { cwd: root, stdio: 'inherit', shell });
  if (status !== 0) {
    console.error('The packages could not be installed: see the lines above. Is the network reachable?');
    process.exit(1);
  }
  writeFileSync(mark, lock);
};

installPackages();
const commands = join(root, 'node_modules', '.bin');
const child = spawn('node', [join(root, 'tools', `${name}.ts`), ...rest], {
  cwd: root,
  stdio: 'inherit',
  env: {
    ...process.env,
    PATH: `${commands}${delimiter}${process.env.PATH}`,
    EXPO_OFFLINE: '1',
    EXPO_NO_TELEMETRY: '1',
    // The server and the tools read files of the app, whose package can't say that it is made of modules.
    NODE_OPTIONS: `${process.env.NODE_OPTIONS ?? ''} --disable-warning=MODULE_TYPELESS_PACKAGE_JSON`.trim(),
  },
});
// Ctrl-C reaches the child as well; it ends what it started, and this process follows it.
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => child.kill(signal));
child.on('exit', (code, signal) => process.exit(code ?? (signal === 'SIGINT' ? 130 : 1)));
