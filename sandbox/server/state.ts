const seeds: (() => void)[] = [];
const records: object[] = [];
/** Lists whose entries aren't copied by snapshots. They have thousands, and a transaction only adds, removes or replaces some. */
const flat = new Set<object>();

/** Runs a function at once, and again at each reset of the bank. Several run in the order in which they were defined. */
export function seed(make: () => void): void {
  seeds.push(make);
  make();
}

/**
 * Records that the bank keeps: a list, a map, a set or a record that is changed in place. A reset brings back what `make` returns.
 * If `isFlat` is true, no transaction may change an entry in place.
 */
export function stored<T extends object>(make: () => T, isFlat = false): T {
  const kept = make();
  if (isFlat) flat.add(kept);
  records.push(kept);
  seeds.push(() => refill(kept, make()));
  return kept;
}

/** Like `stored`, but a failed transaction doesn't undo its changes, e.g. the number of wrong attempts. */
export function lasting<T extends object>(make: () => T): T {
  const kept = make();
  seeds.push(() => refill(kept, make()));
  return kept;
}

export function reset(): void {
  for (const make of seeds) make();
}

/**
 * The copies of the last snapshot. Records that haven't changed since are not copied again, because the bank keeps snapshots of many
 * decisions.
 */
let latest = new Map<object, object>();

/** Copies all records as they are, and `more`. The returned function restores them in place. */
export function snapshot(...more: unknown[]): () => void {
  const contents = new Map<object, object>();
  const note = (one: unknown) => {
    if (typeof one !== "object" || one === null || contents.has(one)) return;
    const lastCopy = latest.get(one);
    const copy = lastCopy && isSame(one, lastCopy) ? lastCopy : copyOf(one);
    if (copy) contents.set(one, copy);
  };
  for (const one of [...records, ...more]) note(one);
  // Records that `note` adds during this loop are visited, too.
  for (const [one, copy] of contents) {
    if (flat.has(one)) continue;
    if (copy instanceof Map) for (const entry of copy) entry.forEach(note);
    else if (Array.isArray(copy) || copy instanceof Set) copy.forEach(note);
    else for (const name in copy) note((copy as Record<string, unknown>)[name]);
  }
  latest = contents;
  return () => {
    for (const [record, content] of contents) if (!isSame(record, content)) refill(record, content);
  };
}

/** Members that contain a user name. */
const naming = new Set(["userName", "userId", "username", "createdBy", "makerId", "checkerId", "idUser", "userAllocated"]);

/** Renames a user in all records: in members that contain a user name, in lists and in keys. */
export function renameUser(from: string, to: string): void {
  const met = new Set<unknown>(records);
  for (const one of met) {
    if (one instanceof Map) {
      if (one.has(from)) {
        one.set(to, one.get(from));
        one.delete(from);
      }
      for (const entry of one) for (const part of entry) met.add(part);
    } else if (one instanceof Set) {
      if (one.delete(from)) one.add(to);
      for (const part of one) met.add(part);
    } else if (Array.isArray(one)) {
      if (one.includes(from)) one.splice(one.indexOf(from), 1, to);
      for (const part of one) met.add(part);
    } else if (typeof one === "object" && one && copyOf(one)) {
      const record = one as Record<string, unknown>;
      for (const name of Object.keys(record)) {
        if (record[name] === from && naming.has(name)) record[name] = to;
        met.add(record[name]);
      }
    }
  }
}

/** Runs a function completely or not at all: if it fails, the records are restored. */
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

/** A shallow copy of a record. Undefined for what can't change, e.g. a file's content. */
function copyOf(record: object): object | undefined {
  if (Array.isArray(record)) return record.slice();
  const kind = Object.getPrototypeOf(record);
  if (kind === Object.prototype || kind === null) return { ...record };
  if (record instanceof Map) return new Map(record);
  return record instanceof Set ? new Set(record) : undefined;
}

/** True if a record has the same content as before, in the same order. Lists that are made from it have that order, too. */
function isSame(record: object, content: object): boolean {
  if (Array.isArray(record)) return haveSame(record, content as unknown[]);
  if (record instanceof Map) return haveSame([...record].flat(), [...(content as Map<unknown, unknown>)].flat());
  if (record instanceof Set) return haveSame([...record], [...(content as Set<unknown>)]);
  const [now, then] = [record, content] as Record<string, unknown>[];
  const names = Object.keys(then!);
  return haveSame(Object.keys(now!), names) && names.every((name) => now![name] === then![name]);
}

const haveSame = (now: readonly unknown[], then: readonly unknown[]): boolean =>
  now.length === then.length && now.every((value, at) => value === then[at]);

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
