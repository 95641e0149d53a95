import { enumeration } from "@/base-models/calls/enumeration";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { reworded } from "@/framework/elements/api/display/options";

/**
 * The bank's reasons for something about a card, those that it has of its own in its words. `own`, the customer's, comes last.
 * Nothing waits for them where they can't be read.
 */
export async function cardReasons<List extends string>(list: List, words: Readonly<Record<string, string>>, own?: string) {
  const reasons = reworded(words)(await unlessFailed(() => enumeration(list), []));
  return reasons.toSorted((a, b) => Number(a.value === own) - Number(b.value === own));
}
