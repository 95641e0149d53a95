/**
 * Holds a lock that the app's other windows see, until what this returns is called, or the page is left. Several may hold the same. Without a secure
 * connection browsers have no locks.
 */
export function holdLock(name: string): () => void {
  let letGo = () => {};
  const released = new Promise<void>((resolve) => {
    letGo = resolve;
  });
  navigator.locks?.request(name, { mode: "shared" }, () => released).catch(() => {});
  addEventListener("pagehide", letGo, { once: true }); // also where the browser keeps the page
  return letGo;
}

/** The names of the locks that any window holds. */
export async function heldLocks(): Promise<string[]> {
  const locks = await navigator.locks?.query().catch(() => undefined);
  return locks?.held?.flatMap(({ name }) => name ?? []) ?? [];
}
