// Child processes that end with this one, together with everything that they have started themselves.
import { spawn, spawnSync } from 'node:child_process';

const isWindows = process.platform === 'win32';

const children = new Set();

function end(child) {
  children.delete(child);
  if (isWindows) return void spawnSync('taskkill', ['/pid', String(child.pid), '/t', '/f']);
  try {
    process.kill(-child.pid, 'SIGKILL');
  } catch {
    // The group has already ended.
  }
}

const SIGNALS = { SIGHUP: 129, SIGINT: 130, SIGTERM: 143 };
for (const [signal, code] of Object.entries(SIGNALS)) process.on(signal, () => process.exit(code));
process.on('exit', () => [...children].forEach(end));

/** The child leads its own process group, so that everything it starts can be ended with it. Windows has none. */
export function start(command, args, options) {
  const child = spawn(command, args, { ...options, detached: !isWindows });
  children.add(child);
  child.on('exit', () => end(child));
  return child;
}

/** Explains in a sentence why a command failed, if its output tells. */
function explain(output) {
  if (/ENOSPC/.test(output)) return 'the disk is full.';
  if (/ENOTFOUND|EAI_AGAIN|ECONN|ETIMEDOUT/.test(output)) return 'the package registry cannot be reached.';
  // Expo lists all settings of `.env` first.
  return `\n${output.replace(/^env: .*\n/gm, '')}`;
}

/** Runs a command quietly to its end. */
export function run(failure, command, args, { cwd, env } = {}) {
  return new Promise((done, fail) => {
    const child = start(command, args, {
      cwd,
      env: { ...process.env, ...env },
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    let output = '';
    child.stdout.on('data', (data) => (output += data));
    child.stderr.on('data', (data) => (output += data));
    child.on('error', ({ message }) => fail(new Error(`${failure}: ${message}`)));
    child.on('close', (code) => (code === 0 ? done() : fail(new Error(`${failure}: ${explain(output)}`))));
  });
}
