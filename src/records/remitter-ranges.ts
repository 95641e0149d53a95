import type { RemitterId } from "@/records/virtual-accounts";

export type Ids = Pick<RemitterId, "remitterId" | "remitterIdTo">;

/**
 * Splits the IDs of a range into their beginning and the digits at the end. These stay text, as there may be more digits than a number can
 * hold. Texts of the same length sort like numbers.
 */
const boundsOf = ({ remitterId, remitterIdTo }: Ids) => {
  const [, letters = "", first = ""] = /^(.*?)(\d*)$/.exec(remitterId.toUpperCase()) ?? [];
  const [, lettersTo = "", last = ""] = /^(.*?)(\d*)$/.exec((remitterIdTo || remitterId).toUpperCase()) ?? [];
  return { letters, lettersTo, first, last };
};

/** True if the entry is a range, in which the digits at the end are counted up, e.g. from `SHOP001` to `SHOP050`. */
export function isRemitterRange(entry: Ids): boolean {
  const { letters, lettersTo, first, last } = boundsOf(entry);
  return letters === lettersTo && first.length === last.length && first < last;
}

/** True if two entries have an ID in common. */
export function remittersOverlap(one: Ids, other: Ids): boolean {
  const [a, b] = [boundsOf(one), boundsOf(other)];
  return a.letters === b.letters && a.first.length === b.first.length && a.first <= b.last && b.first <= a.last;
}
