// Installs the packages when they are missing or older than the lock file, so that a fresh clone can be played, tested
// and built at once.
import { spawnSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

// The build says itself that Node is too old for it, but only from Node 20.12 on.
const [major, minor] = process.versions.node.split('.').map(Number);
if (major < 20 || (major === 20 && minor < 12)) {
  console.error(`The game needs Node 20.19 or newer; this is Node ${process.versions.node}.`);
  process.exit(1);
}

const root = fileURLToPath(new URL('..', import.meta.url));
const done = `${root}node_modules/.package-lock.json`;
const lock = `${root}package-lock.json`;

if (!existsSync(done) || statSync(done).mtimeMs + 1000 < statSync(lock).mtimeMs) {
  const shell = process.platform === 'win32';
  const { status } = spawnSync('npm', ['ci', '--include=dev', '--no-audit', '--no-fund'], {
    cwd: root,
    stdio: 'inherit',
    shell,
  });
  process.exit(status ?? 1);
}
