const seeds: (() => void)[] = [];
const records: object[] = [];

/** Runs now and again whenever the bank is reset, in the order in which the seeds were stated. */
export function seed(make: () => void): void {
  seeds.push(make);
  make();
}

/** Records that the bank keeps: a list, a map, a set or a record that is changed in place. A reset brings back what `make` returns. */
export function stored<T extends object>(make: () => T): T {
  const kept = make();
  records.push(kept);
  seeds.push(() => refill(kept, make()));
  return kept;
}

export function reset(): void {
  for (const make of seeds) make();
}

/** Notes all records as they are, and `more`. The function returned brings them back, each in place. */
export function snapshot(...more: unknown[]): () => void {
  const contents = new Map<object, object>();
  const open: unknown[] = [...records, ...more];
  while (open.length) {
    const one = open.pop();
    const copy = !contents.has(one as object) && copyOf(one);
    if (!copy) continue;
    contents.set(one as object, copy);
    open.push(...(copy instanceof Map ? [...copy].flat() : copy instanceof Set ? copy : Object.values(copy)));
  }
  return () => {
    for (const [record, content] of contents) if (!isSame(record, content)) refill(record, content);
  };
}

/** All or nothing: if it fails, the records are as they were before. */
export function wholly<Answer>(run: () => Answer, ...more: unknown[]): Answer {
  const takeBack = snapshot(...more);
  const fail = (error: unknown): never => {
    takeBack();
    throw error;
  };
  try {
    const answer = run();
    return answer instanceof Promise ? (answer.catch(fail) as Answer) : answer;
  } catch (error) {
    return fail(error);
  }
}

/** What a record holds, not what is in that; nothing of what can't change, such as a file's content. */
function copyOf(record: unknown): object | undefined {
  if (Array.isArray(record)) return [...record];
  if (record instanceof Map) return new Map(record);
  if (record instanceof Set) return new Set(record);
  const plain = typeof record === "object" && record !== null && [Object.prototype, null].includes(Object.getPrototypeOf(record));
  return plain ? { ...record } : undefined;
}

function isSame(record: object, content: object): boolean {
  const entriesOf = (one: object) => (one instanceof Map ? [...one].flat() : one instanceof Set ? [...one] : Object.entries(one).flat());
  const [now, then] = [entriesOf(record), entriesOf(content)];
  return now.length === then.length && now.every((value, at) => value === then[at]);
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
