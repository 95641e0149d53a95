import { enumeration } from "@/base-models/calls/enumeration";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { reworded } from "@/framework/elements/api/display/options";

/**
 * Reads the bank's reasons for an action on a card. Those in `words` get the app's texts, others keep the bank's. `own`, the reason that
 * customers describe themselves, comes last. If the reasons can't be read, the list is empty, so that the action is still possible.
 */
export async function cardReasons<List extends string>(list: List, words: Readonly<Record<string, string>>, own?: string) {
  const reasons = reworded(words)(await unlessFailed(() => enumeration(list), []));
  return reasons.toSorted((a, b) => Number(a.value === own) - Number(b.value === own));
}
