/** The module's own small store on the device. A device that refuses it has no preferences. */
export const preferences = {
  get(key: string): string | null {
    try {
      return localStorage.getItem(key);
    } catch {
      return null;
    }
  },

  set(key: string, value: string): void {
    try {
      localStorage.setItem(key, value);
    } catch {
      // A full or forbidden store only means that the value is asked for again next time.
    }
  },
};
