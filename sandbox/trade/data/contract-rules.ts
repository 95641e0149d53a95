import { compare, sumOf } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import type { Collection, Guarantee, IssuedGuarantee, IssuedLetterOfCredit, LetterOfCredit, TradeBill } from "@/records/trade-finance";
import { countedIn } from "../../data/forex";
import { localCurrency } from "../../data/market";
import { type Party, parties } from "../../data/parties";
import type { User } from "../../data/users";
import { today } from "../../server/clock";
import { type Filter, findOrRefuse } from "../../server/records";
import { linkedTo } from "../../users/data/party-relations";
import { bills, charged, guarantees, issued, letters } from "./contracts";

/** The parties whose contracts a user can see: the user's company and those linked to it. */
export const partiesOf = ({ party }: User): Party[] => [party, ...linkedTo(party.id.value)];

/** The contracts of a list that a user may see. */
export const ownOf = <T extends { partyId: { value: string } }>(user: User, list: readonly T[]): T[] =>
  list.filter(({ partyId }) => partiesOf(user).some(({ id }) => id.value === partyId.value));

export const letterOf = (user: User, id: string): IssuedLetterOfCredit => findOrRefuse(ownOf(user, letters), id);

export const nameOf = (partyId: string): string => Object.values(parties).find(({ id }) => id.value === partyId)!.personalDetails.fullName;

/** Filters contracts by the lowest and highest amount in a search. */
export const between: Filter<{ amount: Amount }> = {
  fromAmount: ({ amount }, from) => amount.amount >= Number(from),
  toAmount: ({ amount }, to) => amount.amount <= Number(to),
};

export const guaranteeOf = (user: User, id: string): IssuedGuarantee => findOrRefuse(ownOf(user, guarantees), id, "bgId");

export const billOf = (user: User, id: string): TradeBill => findOrRefuse(ownOf(user, bills), id);

export const billsUnder = (lcId: string): TradeBill[] => bills.filter(({ lcRefNo }) => lcRefNo === lcId);

/** The bills that use up a letter of credit. Those that were returned don't count. */
export const drawingsUnder = (lcId: string): TradeBill[] => billsUnder(lcId).filter(({ contractStatus }) => contractStatus !== "CANCELLED");

/** The total drawn under a letter of credit, converted to its currency. */
export function drawnUnder({ id, amount: { currency } }: IssuedLetterOfCredit): Amount {
  const drawn = drawingsUnder(id).map(({ amount }) => countedIn(currency, amount));
  return { amount: sumOf(drawn, currency), currency };
}

export const outstandingOf = (letter: IssuedLetterOfCredit): Amount => {
  const { amount, currency } = letter.amount;
  return { amount: Math.max(0, sumOf([amount, -drawnUnder(letter).amount], currency)), currency };
};

export const isExpired = ({ expiryDate }: { expiryDate: string | null }): boolean => !!expiryDate && expiryDate.slice(0, 10) < today();

type Drawing = "Undrawn" | "Partial" | "Full";

export function drawingOf(letter: IssuedLetterOfCredit): Drawing {
  const drawn = drawnUnder(letter);
  if (!drawn.amount) return "Undrawn";
  return compare(drawn.amount, letter.amount.amount, drawn.currency) < 0 ? "Partial" : "Full";
}

/** The total of amounts in different currencies, in the bank's own currency. */
export function worth(amounts: readonly Amount[]): Amount {
  const currency = localCurrency();
  const counted = amounts.map((amount) => countedIn(currency, amount));
  return { amount: sumOf(counted, currency), currency };
}

/** Contracts that expire by a date and haven't expired yet. */
export const expiringBy = <T extends { expiryDate: string | null }>(list: readonly T[], date: string): T[] =>
  list.filter((one) => one.expiryDate && !isExpired(one) && one.expiryDate.slice(0, 10) <= date.slice(0, 10));

/** Issues the letter of credit for an application that the bank has approved. Returns its number. */
export function issueLetter(application: LetterOfCredit): string {
  const amount = application.amount as Amount;
  const id = `1003ILC${String(45 + letters.length).padStart(5, "0")}`;
  letters.push({
    ...application,
    ...charged(id, issued(id, amount), application.chargingAccountId),
    id,
    amount,
    lcType: "Import",
    versionNo: 1,
    issueDate: today(),
    advisingBankCode: application.swiftId ?? undefined,
  });
  return id;
}

export function issueGuarantee(application: Guarantee): string {
  const contractAmount = application.contractAmount as Amount;
  const bgId = `1003OGB${String(71 + guarantees.length).padStart(5, "0")}`;
  guarantees.push({
    ...application,
    ...charged(bgId, issued(bgId, contractAmount, today(), "ISSUE OF A GUARANTEE"), application.chargingAccountId),
    bgId,
    contractAmount,
    issueDate: today(),
  });
  return bgId;
}

/** Creates the bill that the bank sends to the other party's bank. Returns its number. */
export function issueCollection({ partyId, counterPartyName, lcRefNo, maturityDate, ...application }: Collection): string {
  const amount = application.amount as Amount;
  const id = `1003EBC${String(60 + bills.length).padStart(5, "0")}`;
  bills.push({
    ...charged(id, issued(id, amount, today(), "COLLECTION"), null), // nothing is charged for collections
    id,
    billType: "Export",
    lcRefNo: lcRefNo ?? undefined,
    partyId,
    counterPartyName,
    amount,
    receivedDate: today(),
    maturityDate,
    discrepancies: [],
  });
  return id;
}
