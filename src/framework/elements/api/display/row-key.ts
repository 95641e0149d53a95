const keys = new WeakMap<object, number>();
let lastKey = 0;

/** A row is known by itself, so that no table has to name its key: what the bank numbers isn't always one row. */
export function rowKey(row: object): number {
  const key = keys.get(row) ?? ++lastKey;
  keys.set(row, key);
  return key;
}
