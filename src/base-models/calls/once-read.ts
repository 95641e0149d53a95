import { wantedWhile } from "@/base-models/service-base";

let giveUp: (() => void) | null = null;

/** The user goes elsewhere, or is asked something: a way on for which something is still being read isn't taken any more. */
export function overtake(): void {
  giveUp?.();
  giveUp = null;
}

/** The way on that waits for an answer, if there is one. */
export const awaitedWay = (): object | null => giveUp;

/**
 * Goes on with what has to be read first: `onceRead(() => fetchLimit(id), (limit) => dashboard.loadComponent("view-limit", { limit }))`.
 * The last press counts: where the user chooses another way on meanwhile, this one ends there, whatever the bank answers.
 */
export async function onceRead<Found>(read: () => Promise<Found>, goOn: (found: Found) => unknown): Promise<void> {
  overtake();
  let isLast = true;
  const overtaken = new Promise<void>((resolve) => {
    giveUp = () => {
      isLast = false;
      resolve();
    };
  });
  const follow = async () => {
    const found = await wantedWhile(() => isLast, read);
    if (!isLast) return;
    giveUp = null;
    await goOn(found);
  };
  await Promise.race([follow(), overtaken]);
}
