/*
 * Answers requests about term deposits: it lists them, shows their details, payout instructions
 * and redemptions, amends what happens at maturity and takes top-ups. Handlers look accounts up
 * through the calling user, and amendments and top-ups go through runningDeposit before they do
 * anything else. The simulated and the real top-up share one function for checks and figures, so
 * they refuse the same requests and work out their results in the same way. Only the real one then
 * moves money, first out of the source account and then into the deposit.
 */
import { toMinorUnits } from "@/base-models/money";
import { mayRun } from "../data/account-access";
import { accountOf, accountsOf } from "../data/accounts";
import { suffices } from "../data/cover";
import { pay } from "../data/ledger";
import type { User } from "../data/users";
import { keepReceipt } from "../payments/data/other-receipts";
import { today } from "../server/clock";
import { where } from "../server/records";
import { refuse, say } from "../server/refusal";
import { type Call, get, own, post, put, task } from "../server/resource";
import type { Shaped } from "../server/shape";
import { dayWritten } from "../server/sheet";
import { detailsOf, listed, recurringFigures } from "./data/deposit-details";
import { checkInstructions, instructions, instructionWords, setInstructions } from "./data/deposit-instructions";
import { account, amount } from "./data/deposit-shapes";
import { closures, maturityOf, money, partsOf, payIn, runningDeposit } from "./data/deposits";
import "./data/maturities";

const amendment = { ...instructions, "module?": "text", "id?": account } as const;

/**
 * Keys that end in a question mark may be left out. The revised principal is worked out from the
 * deposit itself, not from the currentPrincipal that the request may carry.
 */
const topUp = { amount: "amount", sourceAccountId: "id", account: "id", "currentPrincipal?": amount, "narration?": "text" } as const;

/**
 * Checks a top-up and works out what the deposit would become, but changes nothing. A caller that
 * wants the money moved has to do so itself with the returned deposit, source and amount.
 */
function toppedUp({ user, accountId, body }: { user: User; accountId: string; body: Shaped<typeof topUp> }) {
  const one = runningDeposit(user, accountId);
  const { topUpUnit, maximumTopUp } = detailsOf(one);
  const added = Number(body.amount.amount);
  if (body.amount.currency !== one.currencyCode) refuse("PERN_TD_0040", say`This deposit is in ${one.currencyCode}.`);
  // Compares in minor units, since remainders of decimal fractions are inexact. With a unit of
  // 1,000, a top-up of 3,000 leaves no remainder and passes, while 2,500 leaves one and is
  // refused.
  if (added <= 0 || toMinorUnits(added, one.currencyCode) % toMinorUnits(topUpUnit.amount, one.currencyCode))
    refuse("PERN_TD_0041", say`Top Up should be in multiples of ${topUpUnit.amount}.`);
  if (added > maximumTopUp.amount) refuse("PERN_TD_0042", say`Maximum Top Up should be ${maximumTopUp.amount}.`);
  const source = accountOf(user, body.sourceAccountId.value, "CSA");
  if (!suffices(source, added)) refuse("PERN_PAY_0001", "The account's balance is too low.");
  // The new money joins the existing parts with today as its start, so it earns nothing for the
  // time before. A principal of 100,000 topped up by 20,000 becomes 120,000, at an unchanged rate.
  return {
    deposit: one,
    source,
    added: money(added, one.currencyCode),
    figures: {
      revisedPrincipal: money(one.currentPrincipalAmount.amount + added, one.currencyCode),
      revisedMaturityAmount: maturityOf(one, [...partsOf(one), { amount: added, since: today() }]),
      revisedInterestRate: one.interestRate,
    },
  };
}

const findDeposits = ({ user, query }: Pick<Call, "user" | "query">) =>
  where(accountsOf(user, "TRD"), query, "status", "module", {
    // A list for a certain task holds just the accounts on which this user may run that task.
    taskCode: (account, wanted) => mayRun(user, account, wanted),
    accountCurrency: ({ currencyCode }, wanted) => currencyCode === wanted,
  }).map(listed);

export default [
  // Only the list at `cz/v1` says whose deposits they are.
  get("accounts/deposit", (call) => ({ accounts: findDeposits(call).map(({ partyId: _, ...deposit }) => deposit) })),
  get("cz/v1/accounts/deposit", (call) => ({ accounts: findDeposits(call) })),
  get("accounts/deposit/{accountId}", ({ user, accountId }) => {
    const account = accountOf(user, accountId, "TRD");
    // Recurring deposits get their extra figures here. For other modules the spread value is
    // false, which adds no key at all.
    return { termDepositDetails: detailsOf(account), ...(account.module === "RD" && { dictionaryArray: recurringFigures(account) }) };
  }),
  get("accounts/deposit/{accountId}/payOutInstructions", ({ user, accountId }) => ({
    payOutInstructions: accountOf(user, accountId, "TRD").payoutInstructions,
  })),
  get("accounts/deposit/{accountId}/redemptions", ({ user, accountId }) => {
    const { id, currencyCode } = accountOf(user, accountId, "TRD");
    const closure = closures.get(id.value);
    // A deposit that hasn't been closed has no entry, and the answer is then an empty object
    // instead of a refusal.
    if (!closure) return {};
    const { date, amount, penalty, payout, rate, netInterest } = closure;
    return {
      redemptionDetailDTO: {
        date,
        redemptionAmount: money(amount, currencyCode),
        charges: money(penalty, currencyCode),
        netCreditAmt: money(payout, currencyCode),
        interestAmount: money(netInterest, currencyCode),
        interestRate: rate,
      },
    };
  }),

  put("cz/v1/tdredeempolicy/{accountId}/amend", amendment, ({ user, accountId, body }) => {
    checkInstructions(user, runningDeposit(user, accountId), body);
  }),
  task(
    "TD_N_ATD",
    "Edit Maturity Instruction",
    put("accounts/deposit/{accountId}", amendment, ({ user, accountId, body }) => {
      const deposit = runningDeposit(user, accountId);
      setInstructions(user, deposit, body);
      // The receipt reads the rollover type from the deposit, not from the request, so the
      // instructions must be set before it is written. If setting them throws, no receipt is kept.
      keepReceipt(user, "TD_N_ATD", {
        title: "Maturity Instruction Receipt",
        facts: [
          ["Deposit", `${deposit.productDTO.name} ${deposit.id.displayValue}`],
          ["Matures on", dayWritten(deposit.maturityDate)],
          ["Then", instructionWords[deposit.rollOverType]],
        ],
      });
    }),
  ),

  own(post("accounts/deposit/{accountId}/topUps?simulation=true", topUp, (call) => toppedUp(call).figures)),
  task(
    "TD_F_TTD",
    "Top Up Term Deposit",
    post("accounts/deposit/{accountId}/topUps?simulation=false", topUp, (call) => {
      // The figures are worked out before the money is booked. Working them out after payIn would
      // count the added amount twice.
      const { deposit: one, source, added, figures } = toppedUp(call);
      // The source pays first: if this throws, nothing has been added to the deposit.
      pay(source, added, `Top up of ${one.productDTO.name} ${one.id.displayValue}`);
      payIn(one, added.amount, "Top up");
      return figures;
    }),
    {
      lists: ({ body: { amount, sourceAccountId: accountId, account: creditAccountId } }) => ({ amount, accountId, creditAccountId }),
    },
  ),

  get("cz/v1/tddetails/greenCertificate", ({ user, query }) => {
    const number = query.get("tdAccountNo");
    // The certificate number joins the account's key and the deposit number with a hyphen, such as
    // 123-1 for key 123 and deposit 1. A missing number matches nothing and ends in the same 404
    // as a deposit of someone else.
    const deposit = accountsOf(user, "TRD").find(({ id, depositNumber }) => `${id.value}-${depositNumber}` === number);
    return { creationDate: (deposit ?? refuse("PERN_ACC_0001", "This account isn't one of yours.", 404)).openingDate, ibopenDeposit: true };
  }),
];
