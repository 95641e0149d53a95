import { isRecord } from "./members";

/** Adds the lists at these paths, e.g. "slabs.rates", if the bank has omitted them as empty. */
export function withLists<Found>(found: Found, lists: readonly string[] = []): Found {
  for (const list of lists) fill(found, list.split("."));
  return found;
}

function fill(found: unknown, [name = "", ...more]: readonly string[]): void {
  if (Array.isArray(found)) for (const one of found) fill(one, [name, ...more]);
  else if (isRecord(found) && more.length) fill(found[name], more);
  else if (isRecord(found)) found[name] ??= [];
}
