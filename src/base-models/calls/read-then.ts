import { observable } from "mobx";
import { showErrorsWhile } from "@/base-models/service-base";

const giveUp = observable.box<(() => void) | null>(null, { deep: false });

/**
 * Cancels the current `readThen`, if any: the user has moved on or is being asked something, so its response must no longer open anything.
 */
export function cancelReadThen(): void {
  giveUp.get()?.();
  giveUp.set(null);
}

/** Identifies the `readThen` that is waiting for its response. Null if there is none. */
export const awaitedWay = (): object | null => giveUp.get();

/**
 * Reads something and continues with the result: `readThen(() => fetchLimit(id), (limit) => dashboard.loadComponent("view-limit", { limit
 * }))`. Only the latest call counts: if the user chooses something else in the meantime, `goOn` doesn't run.
 */
export async function readThen<Found>(read: () => Promise<Found>, goOn: (found: Found) => unknown): Promise<void> {
  cancelReadThen();
  let isLast = true;
  const overtaken = new Promise<void>((resolve) => {
    giveUp.set(() => {
      isLast = false;
      resolve();
    });
  });
  const follow = async () => {
    const found = await showErrorsWhile(() => isLast, read).finally(() => isLast && giveUp.set(null));
    if (isLast) await goOn(found);
  };
  await Promise.race([follow(), overtaken]);
}
