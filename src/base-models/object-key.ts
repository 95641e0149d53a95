const keys = new WeakMap<object, number>();
let lastKey = 0;

/** Something is known by itself, so that no list has to name its key: what the bank numbers isn't always one row, and a widget may come twice. */
export function objectKey(one: object): number {
  const key = keys.get(one) ?? ++lastKey;
  keys.set(one, key);
  return key;
}
