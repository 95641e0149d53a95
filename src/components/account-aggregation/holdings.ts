import { baseService } from "@/framework/base-models/service-base";
import type { Identifier } from "@/framework/dashboard-context";
import type { Account } from "@/framework/elements/api/accounts/account";
import { Partly, readLists } from "@/framework/elements/api/calls/reading";
import type { Amount } from "@/framework/elements/api/display/value";
import { type AccountType, type ExternalAccount, linkedLists } from "./model";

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

type Found = Omit<Holding, "local">;

const cardHolding = (card: CreditCard): Found => ({
  id: card.creditCard,
  name: card.cardNickname || card.ownerName,
  type: "CCA",
  balance: spentOn(card),
});

const otherHolding = (account: ExternalAccount): Found => ({
  id: account.id,
  name: account.partyName,
  bankName: account.bankName,
  type: account.type,
  balance: balanceOf(account),
});

const ownHolding = (account: OwnAccount): Found => ({
  id: account.id,
  name: account.accountNickname || account.productDTO?.description || account.partyName,
  type: account.module === "RD" ? "RD" : account.type,
  balance: balanceOf(account),
});

/** All that the customer has and owes, here and at the other banks. */
export async function fetchHoldings(localCurrency: string): Promise<Holding[] | Partly<Holding[]>> {
  let branch = "";
  const own = async () => {
    const { accounts = [] } = await fetchAccounts();
    branch = accounts[0]?.branchCode ?? "";
    return accounts.map(ownHolding);
  };
  const cards = async () => ((await fetchCardInfo()).creditcards ?? []).map(cardHolding);
  const others = await linkedLists();
  const read = await readLists([own(), cards(), ...others.map(async (accounts) => (await accounts).map(otherHolding))]);
  const holdings = read instanceof Partly ? read.value : read;
  const foreign = [...new Set(holdings.map(({ balance }) => balance.currency))].filter((currency) => currency !== localCurrency);
  const rates = new Map([[localCurrency, 1]]);
  await Promise.all(
    foreign.map(async (currency) => {
      const { exchangeRateDetails = [] } = await fetchExchangeRate(branch, currency, localCurrency);
      rates.set(currency, exchangeRateDetails[0]!.buyRate);
    }),
  );
  const all = holdings.map((holding) => ({
    ...holding,
    local: { amount: holding.balance.amount * rates.get(holding.balance.currency)!, currency: localCurrency },
  }));
  return read instanceof Partly ? new Partly(all) : all;
}

export const sumOf = (holdings: readonly Holding[], currency: string): Amount => ({
  amount: holdings.reduce((sum, { local }) => sum + local.amount, 0),
  currency,
});
