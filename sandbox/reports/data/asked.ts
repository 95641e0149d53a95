import { partyFor } from "../../data/parties";
import type { User } from "../../data/users";

/** What a report was asked for, by name. What was left out lets everything pass. */
export type Asked = Record<string, string | undefined>;

export type Content = (asked: Asked, user: User) => object[];

/** A code as people read it: "DOMESTIC" as "Domestic". */
export const worded = (code: string) => code.charAt(0) + code.slice(1).toLowerCase().replaceAll("_", " ");

export const during = ({ startDate, endDate }: Asked, moment = "") => {
  const date = moment.slice(0, 10);
  return (!startDate || date >= startDate) && (!endDate || date <= endDate);
};

export const holds = (text: string | undefined, wanted = "") => (text ?? "").toLowerCase().includes(wanted.trim().toLowerCase());

export const is = (value: string | undefined, wanted?: string) => !wanted || value === wanted.trim();

/** The party that a report is about: whoever isn't of the bank reads of his own alone. */
export const partyOf = ({ partyId }: Asked, user: User) => partyFor(user, partyId?.trim() || user.party.id.value);

export const ofParty = (asked: Asked, user: User) => {
  const { id } = partyOf(asked, user);
  return ({ partyId }: { partyId?: string | null | User["party"]["id"] }) =>
    (typeof partyId === "object" ? partyId?.value : partyId) === id.value;
};

/** Refuses a party that the bank doesn't know, where one was named. */
export const isOf = (asked: Asked, user: User) => {
  const wanted = asked.partyId?.trim() && partyOf(asked, user).id.value;
  return (partyId: string) => !wanted || partyId === wanted;
};
