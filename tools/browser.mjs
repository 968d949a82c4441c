import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { run } from './processes.mjs';

const findOnPath = (name) =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .map((folder) => join(folder, name))
    .find(existsSync);

/** macOS and Windows keep it outside the PATH. */
const ELSEWHERE = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  'C:/Program Files/Google/Chrome/Application/chrome.exe',
];
const find = () =>
  process.env.CHROMIUM ||
  ['chromium', 'chromium-browser', 'google-chrome'].map(findOnPath).find(Boolean) ||
  ELSEWHERE.find(existsSync);

/** Finds the browser in CHROMIUM, or where it is installed. On Debian it is installed if missing. */
export async function findBrowser() {
  const { CHROMIUM } = process.env;
  if (CHROMIUM && !existsSync(CHROMIUM))
    throw new Error(`CHROMIUM names "${CHROMIUM}", which does not exist.`);
  if (find()) return find();
  if (!findOnPath('apt-get')) throw new Error('Chromium is missing: install it, or name it in CHROMIUM.');
  console.log('Installing Chromium.');
  const asRoot = process.getuid() === 0 ? [] : ['sudo', '-n'];
  for (const args of [['update'], ['install', '-y', 'chromium']]) {
    const [command, ...rest] = [...asRoot, 'apt-get', ...args];
    const env = { DEBIAN_FRONTEND: 'noninteractive' };
    await run('Chromium could not be installed, and CHROMIUM names none', command, rest, { env });
  }
  return find();
}
