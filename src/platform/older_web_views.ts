// What the lowest web views lack (Chromium 88, iOS 15.0). The compiler refuses every other function that is newer:
// whoever needs one supplies it here, and names its library in src/tsconfig.json.

function at<T>(this: ArrayLike<T>, index: number): T | undefined {
  const place = Math.trunc(index) || 0;
  return this[place < 0 ? this.length + place : place];
}

function hasOwn(object: object, key: PropertyKey): boolean {
  return Object.getOwnPropertyDescriptor(object, key) !== undefined;
}

function supply(owner: object, name: string, value: unknown): void {
  if (!(name in owner)) Object.defineProperty(owner, name, { value, writable: true, configurable: true });
}

supply(Object, "hasOwn", hasOwn);
for (const list of [Array, String, Object.getPrototypeOf(Uint8Array)]) supply(list.prototype, "at", at);
