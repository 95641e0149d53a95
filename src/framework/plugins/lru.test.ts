/*
 * Follows a cache with room for two entries through reads and writes that change which one goes
 * next.
 */
import { expect, test } from "vitest";
import { LRU } from "./lru";

test("what was used longest ago makes room", () => {
  const cache = new LRU<string, number | undefined>(2);
  cache.set("a", 1);
  cache.set("b", 2);
  // Reading moves "a" behind "b", so "c" displaces "b".
  cache.get("a");
  cache.set("c", undefined);
  // A stored undefined is told from a missing key, which gives -1. These reads leave "a" as the
  // oldest, until it's set again and "d" displaces "c".
  expect([cache.get("a"), cache.get("b"), cache.get("c"), cache.length]).toEqual([1, -1, undefined, 2]);
  cache.set("a", 3);
  cache.set("d", 4);
  expect([cache.get("a"), cache.get("c")]).toEqual([3, -1]);
});
