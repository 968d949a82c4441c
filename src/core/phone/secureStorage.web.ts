/** Browsers have no secure store, so tokens are kept in localStorage. The README mentions it. */
const name = (key: string) => `secure.${key}`;

export const secureStorage = {
  load: async (key: string): Promise<string | null> => localStorage.getItem(name(key)),
  save: async (key: string, text: string): Promise<void> => localStorage.setItem(name(key), text),
  async remove(key: string): Promise<void> {
    try {
      localStorage.removeItem(name(key));
    } catch {
      // A browser that keeps nothing of this site has nothing to remove.
    }
  },
};
