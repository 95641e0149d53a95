import { observable } from "mobx";
import { showErrorsWhile } from "@/base-models/service-base";

const giveUp = observable.box<(() => void) | null>(null, { deep: false });

/** The user goes elsewhere, or is asked something: a way on for which something is still being read isn't taken any more. */
export function cancelReadThen(): void {
  giveUp.get()?.();
  giveUp.set(null);
}

/** The way on that waits for an answer, if there is one. */
export const awaitedWay = (): object | null => giveUp.get();

/**
 * Goes on with what has to be read first: `readThen(() => fetchLimit(id), (limit) => dashboard.loadComponent("view-limit", { limit }))`.
 * The last press counts: where the user chooses another way on meanwhile, this one ends there, whatever the bank answers.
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
