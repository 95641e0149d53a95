/*
 * Texts for a request that duplicates one awaiting approval or in hand.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("waiting-requests", {
  waits: "A request for this already awaits approval: {reference}, made by {name} on {date}.",
  inHand: "You have already requested this: {number}. The bank is working on it.",
});
