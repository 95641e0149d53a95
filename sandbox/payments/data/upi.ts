import type { Identifier } from "@/base-models/values";
import type { MoneyRequest as AppMoneyRequest } from "@/records/upi";
import { accounts } from "../../data/accounts";
import { day } from "../../data/dates";
import { localCurrency } from "../../data/market";
import type { User } from "../../data/users";
import { now, today } from "../../server/clock";
import { digits } from "../../server/digits";
import { beforeDiscard } from "../../server/records";
import { refuse } from "../../server/refusal";
import { stored } from "../../server/state";

/** A virtual payment address (VPA): one of the bank's accounts can be paid by it. */
export interface Vpa {
  id: string;
  accountId: Identifier;
}

export const handle = "@HollinBank";

/** The largest number of people that a bill can be split among, not counting the customer. */
export const mostContributors = 5;

/** If the bank keeps its books in dollars, the address belongs to another account. */
const at = (name: string, number: string, inDollars = number): Vpa => {
  const wanted = localCurrency() === "USD" ? inDollars : number;
  return { id: name + handle, accountId: accounts.find(({ id }) => id.value === wanted)!.id };
};

/** In the order of their creation. */
export const vpas = stored(() => [
  at("asha", "100100004121", "100100004124"),
  at("ashaverma", "A4122", "100100004124"),
  at("ravi", "100200005271", "100200005272"),
  at("kiran", "100400007341"),
  at("cornerbakery", "100300009001"),
]);

export const holderOf = (vpa: Vpa) => accounts.find(({ id }) => id.value === vpa.accountId.value)!;

export const vpasOf = ({ party }: User): Vpa[] => vpas.filter((vpa) => holderOf(vpa).partyId.value === party.id.value);

/** Finds an address, whether it's written in upper or lower case. */
export const vpaWith = (id: string): Vpa | undefined => vpas.find((vpa) => vpa.id.toLowerCase() === id.toLowerCase());

export const ownVpa = (user: User, id: string): Vpa =>
  vpasOf(user).find((vpa) => vpa.id === id) ?? refuse("PERN_UPI_0001", "This isn't one of your VPAs.", 404);

/** Parties that have blocked UPI. */
export const blocked = stored(() => new Set<string>());

export interface MoneyRequest extends AppMoneyRequest {
  status: "PENDING" | "PAID" | "REJECTED";
}

export function ask(receiver: Vpa, payer: Vpa, more: Pick<MoneyRequest, "amount" | "expiryDate" | "remarks" | "splitId">): MoneyRequest {
  return {
    requestId: digits(12),
    creditVpaId: receiver.id,
    receiverName: holderOf(receiver).partyName,
    debitVpaId: payer.id,
    payerName: holderOf(payer).partyName,
    requestDate: now().toISOString(),
    status: "PENDING",
    ...more,
  };
}

/** The newest one comes last. */
export const moneyRequests = stored((): MoneyRequest[] => {
  const [asha, , ravi, kiran] = vpas as [Vpa, Vpa, Vpa, Vpa];
  const money = (amount: number) => ({ amount, currency: localCurrency() });
  return [
    { ...ask(ravi, asha, { amount: money(640), expiryDate: day(-1), remarks: "Cinema" }), requestDate: day(-8) },
    { ...ask(ravi, asha, { amount: money(850.25), expiryDate: day(5), remarks: "Dinner" }), requestDate: day(-2) },
    { ...ask(kiran, asha, { amount: money(300), expiryDate: day(9) }), requestDate: day(-1) },
    { ...ask(asha, ravi, { amount: money(1_200), expiryDate: day(6), remarks: "Concert" }), requestDate: day(-1) },
  ];
});

/** Open requests are rejected if the address that pays or receives the money is deleted. */
beforeDiscard(vpas, ({ id }) => {
  for (const request of moneyRequests)
    if (request.status === "PENDING" && [request.creditVpaId, request.debitVpaId].includes(id)) request.status = "REJECTED";
});

export const isOpen = ({ status, expiryDate }: MoneyRequest): boolean => status === "PENDING" && expiryDate.slice(0, 10) >= today();
