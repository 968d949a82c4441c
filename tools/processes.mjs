// Child processes that end with this one, together with everything that they have started themselves.
import { spawn } from 'node:child_process';

const children = new Set();

function end(child) {
  children.delete(child);
  try {
    process.kill(-child.pid, 'SIGKILL');
  } catch {
    // The group has already ended.
  }
}

const SIGNALS = { SIGHUP: 129, SIGINT: 130, SIGTERM: 143 };
for (const [signal, code] of Object.entries(SIGNALS)) process.on(signal, () => process.exit(code));
process.on('exit', () => [...children].forEach(end));

/** The child leads its own process group, so that everything it starts can be ended with it. */
export function start(command, args, options) {
  const child = spawn(command, args, { ...options, detached: true });
  children.add(child);
  child.on('exit', () => end(child));
  return child;
}

/** Explains in a sentence why a command failed, if its output tells. */
function explain(output) {
  if (/ENOSPC/.test(output)) return 'the disk is full.';
  if (/ENOTFOUND|EAI_AGAIN|ECONN|ETIMEDOUT/.test(output)) return 'the package registry cannot be reached.';
  return `\n${output}`;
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
    child.on('error', fail);
    child.on('close', (code) => (code === 0 ? done() : fail(new Error(`${failure}: ${explain(output)}`))));
  });
}
