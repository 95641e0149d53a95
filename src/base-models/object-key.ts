const keys = new WeakMap<object, number>();
let lastKey = 0;

/**
 * Returns a unique key for an object in a list. The bank's own numbers won't do, as several rows may have the same one, and a widget may be
 * shown twice.
 */
export function objectKey(one: object): number {
  const key = keys.get(one) ?? ++lastKey;
  keys.set(one, key);
  return key;
}
