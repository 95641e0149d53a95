/**
 * Holds a lock that the browser's other windows can see, until the returned function is called or the page is left. Several windows can
 * hold the same lock. Without a secure connection this does nothing, as browsers have no locks then.
 */
export function holdLock(name: string): () => void {
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  navigator.locks?.request(name, { mode: "shared" }, () => released).catch(() => {});
  addEventListener("pagehide", release, { once: true }); // the browser may keep the page for Back
  return release;
}

/** Returns the names of the locks that any window holds, including this one. */
export async function heldLocks(): Promise<string[]> {
  const locks = await navigator.locks?.query().catch(() => undefined);
  return locks?.held?.flatMap(({ name }) => name ?? []) ?? [];
}
