import type { RemitterId } from "@/records/virtual-accounts";

export type Ids = Pick<RemitterId, "remitterId" | "remitterIdTo">;

/** The figures stay text: an ID may have more of them than a number can tell apart. Those of the same length sort as numbers do. */
const boundsOf = ({ remitterId, remitterIdTo }: Ids) => {
  const [, letters = "", first = ""] = /^(.*?)(\d*)$/.exec(remitterId.toUpperCase()) ?? [];
  const [, lettersTo = "", last = ""] = /^(.*?)(\d*)$/.exec((remitterIdTo || remitterId).toUpperCase()) ?? [];
  return { letters, lettersTo, first, last };
};

/** A range counts up the figures at its end: "SHOP001" to "SHOP050". */
export function isRemitterRange(entry: Ids): boolean {
  const { letters, lettersTo, first, last } = boundsOf(entry);
  return letters === lettersTo && first.length === last.length && first < last;
}

/** Whether two entries share an ID. */
export function remittersOverlap(one: Ids, other: Ids): boolean {
  const [a, b] = [boundsOf(one), boundsOf(other)];
  return a.letters === b.letters && a.first.length === b.first.length && a.first <= b.last && b.first <= a.last;
}
