import { compareStructural } from "mobx";
import { FailedCall } from "@/base-models/request";
import { showErrorsWhile } from "@/base-models/service-base";

/**
 * Asks the bank about an entry of a form: `readForEntry(() => form.username, isTaken, (taken) => { … })`. If the entry has changed by the
 * time the response arrives, `goOn` doesn't run and a failed request isn't reported.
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
