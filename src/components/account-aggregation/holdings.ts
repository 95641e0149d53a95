import { baseService } from "@/framework/base-models/service-base";
import type { Identifier } from "@/framework/dashboard-context";
import type { Account } from "@/framework/elements/api/accounts/account";
import type { Amount } from "@/framework/elements/api/display/value";
import { type AccountType, fetchLinkedAccounts } from "./model";

/** An account at this bank or another, with what it holds or, below zero, owes. */
export interface Holding {
  id: Identifier;
  name: string;
  /** None at this bank. */
  bankName?: string;
  type: AccountType;
  balance: Amount;
  /** The balance in the local currency. */
  local: Amount;
}

type OwnAccount = Account & { type: "CSA" | "TRD" | "LON" };

interface CreditCard {
  creditCard: Identifier;
  cardNickname?: string | null;
  ownerName: string;
  cardCurrency: string;
  /** What may be spent, and what is left of it; the other entries are about cash. */
  limits: { type: "CR" | (string & {}); total: Amount; available: Amount }[];
}

const preview = (name: string) => `design-dashboard/data/accounts/financial-summary/${name}`;

const fetchAccounts = (): Promise<{ accounts?: OwnAccount[] }> =>
  baseService.fetchWidget({ url: "accounts", showMessage: false, mockedUrl: preview("accounts") });

const fetchCardInfo = (): Promise<{ creditcards?: CreditCard[] }> =>
  baseService.fetchWidget({ url: "accounts/cards/credit?expand=ALL", showMessage: false, mockedUrl: preview("cards") });

const fetchExchangeRate = (
  branchCode: string,
  ccy1Code: string,
  ccy2Code: string,
): Promise<{ exchangeRateDetails?: { buyRate: number }[] }> =>
  baseService.fetch(
    { url: "forex/rates?branchCode={branchCode}&ccy1Code={ccy1Code}&ccy2Code={ccy2Code}", showMessage: false },
    { branchCode, ccy1Code, ccy2Code },
  );

const balanceOf = ({ outstandingAmount, currentPrincipalAmount, availableBalance, currencyCode }: Account): Amount =>
  outstandingAmount
    ? { ...outstandingAmount, amount: -outstandingAmount.amount }
    : (currentPrincipalAmount ?? availableBalance ?? { amount: 0, currency: currencyCode });

const spentOn = ({ limits, cardCurrency }: CreditCard): Amount => {
  const credit = limits.find(({ type }) => type === "CR");
  return { amount: credit ? credit.available.amount - credit.total.amount : 0, currency: cardCurrency };
};

const ownHolding = (account: OwnAccount): Omit<Holding, "local"> => ({
  id: account.id,
  name: account.accountNickname || account.productDTO?.description || account.partyName,
  type: account.module === "RD" ? "RD" : account.type,
  balance: balanceOf(account),
});

/** All that the customer has and owes, here and at the other banks. */
export async function fetchHoldings(localCurrency: string): Promise<Holding[]> {
  const [{ accounts = [] }, { creditcards = [] }, linked] = await Promise.all([fetchAccounts(), fetchCardInfo(), fetchLinkedAccounts()]);
  const holdings = [
    ...accounts.map(ownHolding),
    ...creditcards.map((card) => ({
      id: card.creditCard,
      name: card.cardNickname || card.ownerName,
      type: "CCA" as const,
      balance: spentOn(card),
    })),
    ...linked.map((account) => ({
      id: account.id,
      name: account.partyName,
      bankName: account.bankName,
      type: account.type,
      balance: balanceOf(account),
    })),
  ];
  const branch = accounts[0]?.branchCode ?? "";
  const foreign = [...new Set(holdings.map(({ balance }) => balance.currency))].filter((currency) => currency !== localCurrency);
  const rates = new Map([[localCurrency, 1]]);
  await Promise.all(
    foreign.map(async (currency) => {
      const { exchangeRateDetails = [] } = await fetchExchangeRate(branch, currency, localCurrency);
      rates.set(currency, exchangeRateDetails[0]!.buyRate);
    }),
  );
  return holdings.map((holding) => ({
    ...holding,
    local: { amount: holding.balance.amount * rates.get(holding.balance.currency)!, currency: localCurrency },
  }));
}

export const sumOf = (holdings: readonly Holding[], currency: string): Amount => ({
  amount: holdings.reduce((sum, { local }) => sum + local.amount, 0),
  currency,
});
