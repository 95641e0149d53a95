/*
 * Simulates access to customers' accounts at other banks. A customer first asks for authorization,
 * which stores a request and returns a URL with a state and a code. Sending both back turns the
 * request into a token, and that token opens the bank's accounts for listing, linking, reading
 * transactions and transfers. Handlers reach these accounts through accountsAt, which demands the
 * token first. Links and balances are changed directly on the stored account objects, and deleting
 * the token clears the links.
 */
import type { ExternalAccount, ExternalBank } from "@/records/external-accounts";
import { accountOf } from "../data/accounts";
import { day } from "../data/dates";
import { priceOf } from "../data/forex";
import { book } from "../data/ledger";
import { identifier } from "../data/parties";
import type { User } from "../data/users";
import { checkLimits, countUse } from "../payments/data/limit-use";
import { networksFor } from "../payments/data/networks";
import { purposesOf } from "../payments/data/purposes";
import { checkBankCode } from "../places/financial-institutions";
import { now } from "../server/clock";
import { digits } from "../server/digits";
import { discard, findOrRefuse } from "../server/records";
import { refuse } from "../server/refusal";
import { get, patch, post, remove, task } from "../server/resource";
import { oneOf } from "../server/shape";
import { stored } from "../server/state";

const banks = [
  { bankCode: "NORD", bankName: "Nordhaven Bank", oauthEnabled: true },
  { bankCode: "SAFF", bankName: "Saffron Credit Union", oauthEnabled: true },
  { bankCode: "OLDB", bankName: "Old Town Savings", oauthEnabled: false },
];
/** The code of transfers from linked accounts, by which limits apply to them. */
const transfers = "PC_F_LAT";

/**
 * The code follows from the bank code alone, e.g. "agreed-NORD", so it isn't stored with the
 * request. Both steps of the authorization must build it here, or the comparison in the second
 * step fails.
 */
const codeOf = (bankCode: string) => `agreed-${bankCode}`;

/**
 * A customer's access to one bank. The party's id ties it to the customer.
 */
interface Token extends Pick<ExternalBank, "bankCode" | "bankName"> {
  partyId: string;
}

/** Requests for access to customers' accounts at other banks that haven't been confirmed there yet. */
const requests = stored((): { state: string; partyId: string; bankCode: string }[] => []);
/**
 * Holds at most one token for a customer and bank: a second confirmation adds none. Deletion
 * relies on this, since it removes a single entry.
 */
const tokens = stored((): Token[] => []);

/**
 * Builds a sample account. A negative balance stands for debt: -240,000 becomes an
 * outstandingAmount of 240,000 and leaves availableBalance out. Transfers refuse an account
 * without availableBalance, so no money can be drawn from a loan.
 */
const account = (bankCode: string, number: string, type: ExternalAccount["type"], balance: number, currency = "INR"): ExternalAccount => ({
  id: identifier(number),
  partyName: "Asha Verma",
  currencyCode: currency,
  type,
  bankCode,
  bankName: findOrRefuse(banks, bankCode, "bankCode").bankName,
  linked: false,
  ...(balance < 0 ? { outstandingAmount: { amount: -balance, currency } } : { availableBalance: { amount: balance, currency } }),
});

/**
 * Transfers replace availableBalance in these objects, and the patch request sets their linked
 * flag. Nothing is linked at the start.
 */
const accounts = stored(() => [
  account("NORD", "77001004121", "CSA", 84_500),
  account("NORD", "77001004122", "LON", -240_000),
  account("SAFF", "88001004121", "CSA", 1_250, "USD"),
  account("SAFF", "88001004122", "TRD", 60_000),
]);

/**
 * The array is new, but it holds the stored token objects themselves. Deletion needs that to find
 * a token's position by identity.
 */
const tokensOf = ({ party }: User) => tokens.filter(({ partyId }) => partyId === party.id.value);
/**
 * The result of the first lookup isn't used. It's there to refuse customers who have no token for
 * this bank, before any account is returned. The accounts are the stored objects, so callers can
 * change them in place.
 */
const accountsAt = (user: User, bankCode: string) => {
  findOrRefuse(tokensOf(user), bankCode, "bankCode");
  return accounts.filter((external) => external.bankCode === bankCode);
};

/** The accounts at other banks that a customer has linked. */
export const linkedAccounts = (user: User): ExternalAccount[] =>
  tokensOf(user).flatMap(({ bankCode }) => accountsAt(user, bankCode).filter(({ linked }) => linked));

export default [
  get("externalBanks", { externalBankDTOs: banks }),
  get("accesstokens", ({ user }) => ({ accessTokenDTOs: tokensOf(user) })),
  post("accesstokens/authorizations", { bankCode: "text" }, ({ user, body: { bankCode } }) => {
    // Comes first, so that no request is stored for an unknown bank.
    findOrRefuse(banks, bankCode, "bankCode");
    // The state identifies this request when the customer comes back from the other bank.
    const state = digits(16);
    requests.push({ state, partyId: user.party.id.value, bankCode });
    const back = new URLSearchParams({ state, code: codeOf(bankCode) });
    return { state, authorizationUrl: `/sandbox/portal/${bankCode}?${back}` };
  }),
  post("accesstokens", { code: "text", state: "text" }, ({ user, body: { code, state } }) => {
    // The body has only the code and the state. Whose request it was, and for which bank, comes
    // from the stored request.
    const { partyId, bankCode } = discard(requests, state, "state");
    // The customer must be the one who made the request, and the code must belong to the bank that
    // was requested then.
    if (partyId !== user.party.id.value || code !== codeOf(bankCode))
      refuse("PERN_EXT_0001", "The other bank did not confirm this request.");
    const { bankName } = findOrRefuse(banks, bankCode, "bankCode");
    // Confirming the same bank again keeps the token that's already there.
    if (!tokensOf(user).some((token) => token.bankCode === bankCode)) tokens.push({ partyId, bankCode, bankName });
    return { bankCode, bankName };
  }),
  remove("accesstokens/{bankCode}", ({ user, bankCode }) => {
    // Has to happen before the token goes, because accountsAt refuses without it. Links left in
    // place would show up again as soon as the customer got a new token.
    for (const external of accountsAt(user, bankCode)) external.linked = false;
    tokens.splice(tokens.indexOf(findOrRefuse(tokensOf(user), bankCode, "bankCode")), 1);
  }),
  get("externalBankAccounts", ({ user, query }) => ({ accounts: accountsAt(user, query.get("bankCode") ?? "") })),
  patch("externalBankAccounts/{accNo}", { bankCode: "text", linked: "flag" }, ({ user, accNo, body: { bankCode, linked } }) => {
    findOrRefuse(accountsAt(user, bankCode), accNo).linked = linked;
  }),
  get("externalBankAccounts/{accNo}/transactions", ({ user, accNo, query }) => {
    const { id, currencyCode: currency } = findOrRefuse(accountsAt(user, query.get("externalBankCode") ?? ""), accNo);
    // The sign of the amount only selects the type: -420 becomes a debit of 420, and 1,200 a
    // credit. The days are part of the reference, which keeps the references of one account
    // distinct.
    const entry = (daysAgo: number, description: string, amount: number) => ({
      key: { transactionReferenceNumber: `${id.value}${daysAgo}` },
      date: day(-daysAgo),
      description,
      transactionType: amount < 0 ? "D" : "C",
      amount: { amount: Math.abs(amount), currency },
    });
    return { items: [entry(2, "Bookshop", -420), entry(6, "Refund", 1_200), entry(13, "Card payment", -2_300)] };
  }),
  task(
    transfers,
    "Transfer from linked account",
    post(
      "externalBankAccounts/{accNo}/transfers",
      {
        bankCode: "text",
        "toAccount?": "text",
        "beneficiary?": { accountNumber: "text", accountType: oneOf("CSA", "TRD", "LON"), bankCode: "text" },
        "network?": "text",
        amount: "amount",
        "purpose?": "text",
        "comment?": "text",
      },
      ({ user, accNo, body: { bankCode, toAccount, beneficiary, network, amount } }) => {
        const from = findOrRefuse(accountsAt(user, bankCode), accNo);
        // A beneficiary takes precedence over toAccount. In that case there's no account here to
        // credit, and the variable stays undefined.
        const to = beneficiary ? undefined : accountOf(user, toAccount ?? "", "CSA");
        checkLimits(user, amount, { task: transfers });
        // Refuses loans, amounts of zero or less, amounts above the balance and other currencies.
        // The account with 1,250 USD thus refuses both 1,300 USD and 100 INR.
        if (
          !from.availableBalance ||
          amount.amount <= 0 ||
          amount.amount > from.availableBalance.amount ||
          amount.currency !== from.currencyCode
        )
          refuse("PERN_EXT_0002", "The other bank refused the transfer.");
        if (beneficiary) {
          checkBankCode("INDIA", beneficiary.bankCode);
          // The network must be among those offered for this amount, bank and time, and must not
          // carry a refusal. A missing network finds no offer and is refused, too.
          const offer = networksFor(amount.amount, beneficiary.bankCode, now()).find(({ networkType }) => networkType === network);
          if (!offer || offer.refusal) refuse("PERN_PAY_0027", "The payment network isn't accepting this payment now.");
        }
        // The checks above come before the first change, so a refused transfer leaves the balance
        // as it was. The currency can be taken from the amount, as it equals the account's: 84,500
        // less 4,500 leaves 80,000.
        from.availableBalance = { ...amount, amount: from.availableBalance.amount - amount.amount };
        countUse(user, amount, transfers);
        // The other account may have a different currency, so the amount is converted before it's
        // credited.
        if (to) book(to, amount.amount * priceOf(amount.currency, to.currencyCode), `Transfer from ${from.bankName}`);
      },
    ),
    {
      // Chooses the recipient as the handler does: the beneficiary if there is one, else the
      // customer's own account.
      lists: ({ user, accNo, body: { bankCode, toAccount, beneficiary, amount } }) => ({
        amount,
        accountId: findOrRefuse(accountsAt(user, bankCode), accNo).id,
        creditAccountId: beneficiary ? identifier(beneficiary.accountNumber) : accountOf(user, toAccount ?? "").id,
      }),
    },
  ),
  get("purposes/PC", ({ query }) => ({ purposeList: purposesOf(query.get("taskCode")) })),
];
