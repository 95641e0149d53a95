import { bundle } from "@/resources/bundle";

export const nls = bundle("waiting-requests", {
  waits: "A request for this waits for approval already: {reference}, made by {name} on {date}.",
  inHand: "You have asked for this already: {number}. The bank is working on it.",
});
