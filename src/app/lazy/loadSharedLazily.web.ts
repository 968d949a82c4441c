import { loadOtherTexts } from '@/i18n/english';

const TEXTS = /\/(otherTexts|[a-z]{2})-\w+\.js/;

/**
 * Loads the code that late screens share, and the remaining texts, before the first late screen. The
 * build marks the shared file in index.html.
 */
export function loadSharedLazily(): void {
  const host = globalThis as { __loadBundleAsync?: (path: string) => Promise<void> };
  const load = host.__loadBundleAsync;
  const shared = document.getElementById('shared')?.getAttribute('src');
  if (!load || !shared) return;
  host.__loadBundleAsync = async (path) => {
    if (TEXTS.test(path)) return load(path);
    await Promise.all([load(shared), loadOtherTexts()]);
    // Only then: an import runs any script that is there, and without the shared code it would fail for good.
    await load(path);
  };
}
