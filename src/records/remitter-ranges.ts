import type { RemitterId } from "@/records/virtual-accounts";

export type Ids = Pick<RemitterId, "remitterId" | "remitterIdTo">;

const boundsOf = ({ remitterId, remitterIdTo }: Ids) => {
  const [, letters = "", first = ""] = /^(.*?)(\d*)$/.exec(remitterId.toUpperCase()) ?? [];
  const [, lettersTo = "", last = ""] = /^(.*?)(\d*)$/.exec((remitterIdTo || remitterId).toUpperCase()) ?? [];
  return { letters, lettersTo, length: first.length, lengthTo: last.length, first: Number(first), last: Number(last) };
};

/** A range counts up the figures at its end: "SHOP001" to "SHOP050". */
export function isRemitterRange(entry: Ids): boolean {
  const { letters, lettersTo, length, lengthTo, first, last } = boundsOf(entry);
  return letters === lettersTo && length > 0 && length === lengthTo && first < last;
}

/** Whether two entries share an ID. */
export function remittersOverlap(one: Ids, other: Ids): boolean {
  const [a, b] = [boundsOf(one), boundsOf(other)];
  return a.letters === b.letters && a.length === b.length && a.first <= b.last && b.first <= a.last;
}
