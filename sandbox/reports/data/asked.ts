import { partyFor } from "../../data/parties";
import type { User } from "../../data/users";

/** The parameters of a report by name. Those that are missing don't restrict it. */
export type Asked = Record<string, string | undefined>;

export type Content = (asked: Asked, user: User) => object[];

/** Turns a code into words, e.g. `DOMESTIC` into "Domestic". */
export const worded = (code: string) => code.charAt(0) + code.slice(1).toLowerCase().replaceAll("_", " ");

export const during = ({ startDate, endDate }: Asked, moment = "") => {
  const date = moment.slice(0, 10);
  return (!startDate || date >= startDate) && (!endDate || date <= endDate);
};

export const holds = (text: string | undefined, wanted = "") => (text ?? "").toLowerCase().includes(wanted.trim().toLowerCase());

export const is = (value: string | undefined, wanted?: string) => !wanted || value === wanted.trim();

/** The party that a report is about, or the user's own if none is named. Only the bank's staff can get reports about other parties. */
export const partyOf = ({ partyId }: Asked, user: User) => partyFor(user, partyId?.trim() || user.party.id.value);

export const ofParty = (asked: Asked, user: User) => {
  const { id } = partyOf(asked, user);
  return ({ partyId }: { partyId?: string | null | User["party"]["id"] }) =>
    (typeof partyId === "object" ? partyId?.value : partyId) === id.value;
};

/**
 * Returns a function that tells if a party is the requested one. Without a requested party, all are. Refused if the bank doesn't know the
 * party.
 */
export const isOf = (asked: Asked, user: User) => {
  const wanted = asked.partyId?.trim() && partyOf(asked, user).id.value;
  return (partyId: string) => !wanted || partyId === wanted;
};
