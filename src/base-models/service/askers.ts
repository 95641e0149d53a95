import { endPage, presentPage } from "../present-page";
import { leaveWrites } from "./repeat";

/** Who has asked for something, and from which page. */
interface Asker {
  isWaiting: () => boolean;
  from?: AbortSignal;
}

export type Askers = readonly Asker[];

let present: Askers | undefined;

/** Asks for something that may be overtaken: of a read that has failed once nobody wants it any more, or the page was left, nothing is told. */
export function showErrorsWhile<Found>(isWaiting: () => boolean, ask: () => Found): Found {
  const before = present;
  present = [{ isWaiting, from: presentPage() }];
  try {
    return ask();
  } finally {
    present = before;
  }
}

/** For whom something is read now. */
export const askersNow = (): Askers => present ?? [{ isWaiting: () => true }];

/** What is read at once when an answer has come is for those who had asked for that. */
export function goOnFor(askers: Askers): void {
  present = askers;
  setTimeout(() => {
    present = undefined;
  });
}

/** Those who still want to hear what has become of it. */
export const waiting = (askers: Askers): (() => boolean)[] =>
  askers.filter(({ isWaiting, from }) => isWaiting() && !from?.aborted).map(({ isWaiting }) => isWaiting);

/** The user has chosen another page, which may still be on its way. */
export function leaveReads(): void {
  endPage();
  present = undefined;
}

/** The user goes elsewhere. */
export function leavePage(): void {
  leaveReads();
  leaveWrites();
}
