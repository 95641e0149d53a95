import { sumOf } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import { mayRun } from "../data/account-access";
import { type Account, accountOf, accountsOf, type DemandDeposit } from "../data/accounts";
import { creditCards, debitCards } from "../data/cards";
import { rateOf } from "../data/forex";
import { localCurrency } from "../data/market";
import type { User } from "../data/users";
import { properties } from "../server/lookup";
import { paper } from "../server/paper";
import { pick, where } from "../server/records";
import { alsoBelow, type Call, get, put, remove } from "../server/resource";
import { detailsOf } from "./data/account-details";
import { inList, loanInList, toChoose } from "./data/account-lists";
import { entriesOf, statementOf } from "./data/statement";

/**
 * Finds the user's accounts that match a query. Closed ones are only included if the query asks for a status. With `taskCode`, only
 * accounts on which the user can run that transaction are included.
 */
const found = <Type extends Account["type"]>(user: User, query: URLSearchParams, type?: Type) =>
  where(
    query.has("status") ? accountsOf(user, type) : accountsOf(user, type).filter(({ status }) => status !== "CLOSED"),
    query,
    "status",
    "module",
    {
      // A loan that is secured by a deposit is repaid by closing it, which releases the deposit.
      taskCode: (account, wanted) => mayRun(user, account, wanted) && !(wanted === "LN_F_LRP" && "securedBy" in account),
      accountCurrency: ({ currencyCode }, wanted) => currencyCode === wanted,
      productType: ({ productDTO }, wanted) => (productDTO.type ?? "CON") === wanted,
      excludeBaseCurrency: ({ currencyCode }, wanted) => wanted !== "true" || currencyCode !== localCurrency(),
    },
  );

const withCards = (shown: (account: DemandDeposit) => object) => (call: Pick<Call, "user" | "query">) => ({
  accounts: found(call.user, call.query, "CSA").map((account) => ({
    ...shown(account),
    debitCards: debitCards
      .filter((card) => card.accountId === account.id)
      .map((card) => pick(card, "cardNo", "cardHolderName", "cardStatus", "cardNickname")),
  })),
});

/** The total of amounts in any currencies, converted to the bank's own currency. */
function worthOf(amounts: Amount[]): Amount {
  const local = localCurrency();
  const worth = amounts.map(({ amount, currency }) => (amount * rateOf(currency).buyRate) / rateOf(local).buyRate);
  return { amount: sumOf(worth, local), currency: local };
}

/** The number of active accounts by type, and their total balances. Conventional and Islamic accounts have separate totals. */
function summaryOf(accounts: DemandDeposit[]) {
  const active = accounts.filter(({ status }) => status === "ACTIVE");
  const items = [...new Set(active.map(({ ddaAccountType }) => ddaAccountType))].map((accountType) => {
    const own = active.filter((account) => account.ddaAccountType === accountType);
    const total = (islamic: boolean) =>
      worthOf(own.filter(({ module }) => (module === "ISL") === islamic).map(({ availableBalance }) => availableBalance));
    return { accountType, count: own.length, totalActiveAvailableBalance: total(false), totalISLActiveAvailableBalance: total(true) };
  });
  return items.length ? { items } : {};
}

/** Account types by their names in addresses. */
const types = { demandDeposit: "CSA", deposit: "TRD", loan: "LON", CSA: "CSA", TRD: "TRD", LON: "LON" } as const;

const nickname = "accounts/{accountId}/nickname";

/** Sets or removes the nickname of an account, a credit card or a debit card. */
function call(user: User, key: string, nickname: string | null): void {
  const creditCard = creditCards.find(({ creditCard, partyId }) => creditCard.value === key && partyId === user.party.id.value);
  const debitCard = debitCards.find(({ cardNo, accountId }) => cardNo.value === key && accountOf(user, accountId.value));
  const card = creditCard ?? debitCard;
  if (card) card.cardNickname = nickname;
  else accountOf(user, key).accountNickname = nickname;
}

export default [
  alsoBelow("cz/v1", [
    get("accounts", ({ user, query }) => ({ accounts: found(user, query).map(inList) })),
    get("accounts/loan", ({ user, query }) => ({ accounts: found(user, query, "LON").map(loanInList) })),
  ]),
  get("accounts/demandDeposit", ({ user, query }) => ({
    accounts: found(user, query, "CSA").map(inList),
    summary: summaryOf(accountsOf(user, "CSA")),
  })),
  get("accounts/demandDeposit?expand=DEBITCARDS", withCards(inList)),
  get("cz/v1/accounts/demandDeposit", ({ user, query }) => ({ accounts: found(user, query, "CSA").map(toChoose) })),
  get("cz/v1/accounts/demandDeposit?expand=DEBITCARDS", withCards(toChoose)),
  get("accounts/demandDeposit/{accountId}", ({ user, accountId }) => ({
    demandDepositAccountDTO: detailsOf(accountOf(user, accountId, "CSA")),
  })),
  get("accounts/{type}/{accountId}/transactions", ({ user, type, accountId, query }) => {
    const account = accountOf(user, accountId, types[type as keyof typeof types]);
    const items = entriesOf(account, query);
    return query.get("media") === "application/pdf" ? paper(statementOf(account, items, query)) : { items };
  }),
  put(nickname, { nickname: "text" }, ({ user, accountId, body }) => call(user, accountId, body.nickname)),
  remove(nickname, ({ user, accountId }) => call(user, accountId, null)),
  properties("ExtSystemsConfig", { CZ_CASA_PRODUCTCODE: "181,190" }),
];
