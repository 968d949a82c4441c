import { loadOtherTexts } from '../../i18n/english';

const TEXTS = /\/(otherTexts|[a-z]{2})-\w+\.js/;

/**
 * What several late screens share comes with the first of them, and so do the texts that no first screen
 * needs. The build marks the shared file in the page.
 */
export function loadSharedLazily(): void {
  const host = globalThis as { __loadBundleAsync?: (path: string) => Promise<void> };
  const load = host.__loadBundleAsync;
  const shared = document.getElementById('shared')?.getAttribute('src');
  if (!load || !shared) return;
  host.__loadBundleAsync = async (path) => {
    if (TEXTS.test(path)) return load(path);
    await Promise.all([load(shared), loadOtherTexts(), load(path)]);
  };
}
