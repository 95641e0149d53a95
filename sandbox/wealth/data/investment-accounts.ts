import type { InvestmentAccount } from "@/records/mutual-funds";
import { identifier, type Party, parties } from "../../data/parties";
import type { User } from "../../data/users";
import { findOrRefuse } from "../../server/records";
import { stored } from "../../server/state";

interface KeptAccount extends InvestmentAccount {
  partyId: string;
  nominees: string[];
}

export const account = (party: Party, number: string, more: Partial<KeptAccount> = {}): KeptAccount => ({
  accountId: identifier(number),
  primaryHolderName: party.personalDetails.fullName,
  holdingPattern: "SINGLE",
  partyId: party.id.value,
  nominees: [],
  ...more,
});

/** Asha Verma may open another one, Tara Subramanian has as many as the bank allows, Ravi Menon has none. */
export const investmentAccounts = stored(() => [
  account(parties.asha, "100160004131", { riskProfile: "Balanced", nominees: ["Rohan Verma"] }),
  account(parties.asha, "100160004132", { holdingPattern: "JOINT" }),
  account(parties.tara, "100160008161", { riskProfile: "Cautious" }),
  account(parties.tara, "100160008162", { holdingPattern: "JOINT", riskProfile: "Aggressive" }),
  account(parties.tara, "100160008163"),
]);

/**
 * The most investment accounts per customer, nominees per account and orders placed at once, and how many days ahead an order can be
 * placed.
 */
export const allowed = { accounts: 3, nominees: 3, orders: 3, daysAhead: 30 };

export const investmentAccountsOf = (user: User): KeptAccount[] =>
  investmentAccounts.filter(({ partyId }) => partyId === user.party.id.value);

/** Finds one of the user's investment accounts. Refused if there is none with this number. */
export const investmentAccountOf = (user: User, number: string): KeptAccount =>
  findOrRefuse(investmentAccountsOf(user), number, "accountId");

/** An account without the data that only its own page shows. */
export const shownAccount = ({ partyId, nominees, ...shown }: KeptAccount): InvestmentAccount => shown;
