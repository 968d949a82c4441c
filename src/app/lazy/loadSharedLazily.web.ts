import { loadOtherTexts } from '@/i18n/english';

const TEXTS = /\/(otherTexts|[a-z]{2})-\w+\.js/;

/** Downloads a script into the browser's cache. A failed `preload` would make the next attempt fail, too. */
const download = (path: string) =>
  fetch(path)
    .then((answer) => answer.blob())
    .catch(() => {});

/**
 * Loads the code that late screens share, and the remaining texts, together with the first late screen. The
 * build marks the shared file in index.html.
 */
export function loadSharedLazily(): void {
  const host = globalThis as { __loadBundleAsync?: (path: string) => Promise<void> };
  const load = host.__loadBundleAsync;
  const shared = document.getElementById('shared')?.getAttribute('src');
  if (!load || !shared) return;
  let isThere = false;
  host.__loadBundleAsync = async (path) => {
    if (TEXTS.test(path)) return load(path);
    await Promise.all([load(shared), loadOtherTexts(), isThere || download(path)]);
    isThere = true;
    // Only then: an import runs any script that is there, and without the shared code it would fail for good.
    await load(path);
  };
}
