import { observable } from "mobx";
import { wantedWhile } from "@/base-models/service-base";

const giveUp = observable.box<(() => void) | null>(null, { deep: false });

/** The user goes elsewhere, or is asked something: a way on for which something is still being read isn't taken any more. */
export function overtake(): void {
  giveUp.get()?.();
  giveUp.set(null);
}

/** The way on that waits for an answer, if there is one. */
export const awaitedWay = (): object | null => giveUp.get();

/**
 * Goes on with what has to be read first: `onceRead(() => fetchLimit(id), (limit) => dashboard.loadComponent("view-limit", { limit }))`.
 * The last press counts: where the user chooses another way on meanwhile, this one ends there, whatever the bank answers.
 */
export async function onceRead<Found>(read: () => Promise<Found>, goOn: (found: Found) => unknown): Promise<void> {
  overtake();
  let isLast = true;
  const overtaken = new Promise<void>((resolve) => {
    giveUp.set(() => {
      isLast = false;
      resolve();
    });
  });
  const follow = async () => {
    const found = await wantedWhile(() => isLast, read).finally(() => isLast && giveUp.set(null));
    if (isLast) await goOn(found);
  };
  await Promise.race([follow(), overtaken]);
}
