// Installs the packages when they are missing or older than the lock file, so that a fresh clone can be played, tested
// and built at once.
import { spawnSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

// With any other Node version npm leaves out a dependency of the build, and hardly says so.
const [major, minor] = process.versions.node.split('.').map(Number);
if (!(major > 22 || (major === 22 && minor >= 12) || (major === 20 && minor >= 19))) {
  console.error(
    `The game needs Node 22.12 or newer, or Node 20 from 20.19 on; this is Node ${process.versions.node}.`,
  );
  process.exit(1);
}

const root = fileURLToPath(new URL('..', import.meta.url));
const done = `${root}node_modules/.package-lock.json`;
const lock = `${root}package-lock.json`;

const fresh = existsSync(done) && statSync(done).mtimeMs + 1000 >= statSync(lock).mtimeMs;
// Packages installed by a Node version that was too old lack that dependency, even after an update of Node.
const whole = fresh && (await import('vite').then(Boolean, () => false));

if (!whole) {
  const shell = process.platform === 'win32';
  const { status } = spawnSync('npm', ['ci', '--include=dev', '--no-audit', '--no-fund'], {
    cwd: root,
    stdio: 'inherit',
    shell,
  });
  process.exit(status ?? 1);
}
