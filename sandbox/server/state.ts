const seeds: (() => void)[] = [];

/** Runs now and again whenever the bank is reset, in the order in which the seeds were stated. */
export function seed(make: () => void): void {
  seeds.push(make);
  make();
}

/** Records that the bank keeps: a list, a map, a set or a record that is changed in place. A reset brings back what `make` returns. */
export function stored<T extends object>(make: () => T): T {
  const kept = make();
  seeds.push(() => refill(kept, make()));
  return kept;
}

export function reset(): void {
  for (const make of seeds) make();
}

function refill(kept: object, fresh: object): void {
  if (Array.isArray(kept)) kept.splice(0, kept.length, ...(fresh as unknown[]));
  else if (kept instanceof Map) {
    kept.clear();
    for (const [key, value] of fresh as Map<unknown, unknown>) kept.set(key, value);
  } else if (kept instanceof Set) {
    kept.clear();
    for (const value of fresh as Set<unknown>) kept.add(value);
  } else {
    for (const key of Object.keys(kept)) delete (kept as Record<string, unknown>)[key];
    Object.assign(kept, fresh);
  }
}
