import { execFileSync } from 'node:child_process';

/** Whoever runs single tests with Playwright itself would otherwise test the app as it was. */
export default function build() {
  if (process.env.DIST) return;
  const code = "import('./tools/build.mjs').then(({ buildForBrowser }) => buildForBrowser())";
  // The standard output may be a report.
  execFileSync(process.execPath, ['-e', code], { stdio: ['ignore', 2, 2] });
}
