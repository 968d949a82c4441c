/** What several late screens share comes with the first of them; the build marks that file in the page. */
export function loadSharedLate(): void {
  const host = globalThis as { __loadBundleAsync?: (path: string) => Promise<void> };
  const load = host.__loadBundleAsync;
  const shared = document.getElementById('shared')?.getAttribute('src');
  if (load && shared) {
    host.__loadBundleAsync = async (path) => {
      await Promise.all([load(shared), load(path)]);
    };
  }
}
