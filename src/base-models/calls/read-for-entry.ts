import { compareStructural } from "mobx";
import { FailedCall } from "@/base-models/request";
import { showErrorsWhile } from "@/base-models/service-base";

/**
 * Asks the bank about what stands in a form, and goes on with its answer only if that still stands there:
 * `readForEntry(() => form.username, isTaken, (taken) => { … })`. An answer about what was there before changes and says nothing.
 */
export async function readForEntry<About, Found>(
  about: () => About,
  ask: (asked: About) => Promise<Found>,
  goOn: (found: Found, asked: About) => unknown,
): Promise<void> {
  const asked = about();
  const counts = () => compareStructural(about(), asked);
  let found: Found;
  try {
    found = await showErrorsWhile(counts, () => ask(asked));
  } catch (error) {
    if (counts() || !(error instanceof FailedCall)) throw error;
    return;
  }
  if (counts()) await goOn(found, asked);
}
