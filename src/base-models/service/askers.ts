import { leaveWrites } from "./repeat";

/** Who has asked for something, and from which page. */
interface Asker {
  isWaiting: () => boolean;
  from?: object;
}

export type Askers = readonly Asker[];

/** The page that the user looks at: another each time he goes on. */
let page = {};

let present: Askers | undefined;

/** Asks for something that may be overtaken: of a read that has failed once nobody wants it any more, or the page was left, nothing is told. */
export function wantedWhile<Found>(isWaiting: () => boolean, ask: () => Found): Found {
  const before = present;
  present = [{ isWaiting, from: page }];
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
  askers.filter(({ isWaiting, from = page }) => isWaiting() && from === page).map(({ isWaiting }) => isWaiting);

/** Tells later whether its user still is on the page that he looks at now, and has chosen no other. */
export function staying(): () => boolean {
  const from = page;
  return () => from === page;
}

/** The user has chosen another page, which may still be on its way. */
export function leaveReads(): void {
  page = {};
  present = undefined;
}

/** The user goes elsewhere. */
export function leavePage(): void {
  leaveReads();
  leaveWrites();
}
