/** Holds as many entries as it has room for: those that were used last. */
export class LRU<Key, Value> {
  private readonly entries = new Map<Key, Value>();

  constructor(readonly capacity: number) {}

  get length(): number {
    return this.entries.size;
  }

  /** The value of a key, or -1 where there is none. */
  get(key: Key): Value | -1 {
    if (!this.entries.has(key)) return -1;
    const value = this.entries.get(key) as Value;
    this.set(key, value);
    return value;
  }

  set(key: Key, value: Value): void {
    this.entries.delete(key); // a map keeps the order in which its keys came
    this.entries.set(key, value);
    if (this.entries.size > this.capacity) this.entries.delete(this.entries.keys().next().value as Key);
  }
}
