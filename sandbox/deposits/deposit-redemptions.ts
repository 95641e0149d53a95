/*
 * Takes money out of deposits, wholly or in part, and tells beforehand what that will bring.
 * Quotes and redemptions go through the same calculation, which checks the deposit and works out
 * the charges, the payout and what remains. Only after it has succeeded is money moved and a
 * receipt kept. The form for partial redemptions has its own address and request, but applies the
 * same limit and takes the money out in the same way.
 */
import { rounded, sumOf } from "@/base-models/money";
import type { Deposit } from "../data/accounts";
import { identifier } from "../data/parties";
import type { User } from "../data/users";
import { keepReceipt } from "../payments/data/other-receipts";
import { today } from "../server/clock";
import { done } from "../server/records";
import { newReference } from "../server/reference";
import { refuse, say } from "../server/refusal";
import { asks, get, type Lists, post, put, task } from "../server/resource";
import type { Shaped } from "../server/shape";
import { written } from "../server/sheet";
import { account, amount, payoutOf, payouts } from "./data/deposit-shapes";
import { checkRedeemable, maturityOf, money, partsWithout, productOf, runningDeposit, takeOut, yieldOf } from "./data/deposits";

/**
 * All fields are optional, and just the type, the redemption amount and the payout instructions
 * are read. Charges, payout and revised figures are worked out anew, whatever the request says
 * about them.
 */
const redemption = {
  "redemptionId?": "text",
  "partyId?": "any",
  "module?": "text",
  "accountId?": account,
  "date?": "date",
  "maturityAmount?": amount,
  "netCreditAmt?": amount,
  "charges?": amount,
  "redemptionAmount?": amount,
  "revisedPrincipalAmount?": amount,
  "revisedMaturityAmount?": amount,
  "revisedInterestRate?": "number",
  "typeRedemption?": "text",
  "payoutInstructions?": payouts,
} as const;

type Redemption = { user: User; accountId: string; body: Shaped<typeof redemption> };

/** The amount that has to stay in a deposit when a part of it is taken out. */
const least = (one: Deposit) => productOf(one).amountParameters.find(({ currency }) => currency === one.currencyCode)!.minAmount.amount;

/**
 * For example, a principal of 50000 with 20000 on hold and a minimum of 1000 leaves 29000 to take
 * out. If the hold and the minimum exceed the principal, the result is 0, not a negative amount.
 */
const mostOf = (one: Deposit) =>
  Math.max(0, sumOf([one.currentPrincipalAmount.amount, -one.holdAmount.amount, -least(one)], one.currencyCode));

/** Checks and rounds an amount that is to be taken out. Fractions above the limit are accepted, unless nothing can be taken out at all. */
function partOf(one: Deposit, amount: number): number {
  const most = mostOf(one);
  // Both sides are rounded down: with a limit of 999.40, an amount of 999.90 passes and 1000
  // doesn't. A limit of 0 needs its own condition, as 0.50 would otherwise round down to 0 and
  // pass.
  if (amount <= 0 || !most || Math.floor(amount) > Math.floor(most))
    refuse("PERN_TD_0005", say`You can withdraw up to ${most} from this deposit.`);
  return rounded(amount, one.currencyCode);
}

/** Calculates a redemption, and what remains of the deposit. Refused if it isn't possible online. */
function priced({ user, accountId, body }: Redemption) {
  const one = runningDeposit(user, accountId, "MATURED");
  const currency = one.currencyCode;
  // Any type other than "P", even a missing one, redeems the whole deposit.
  const partial = body.typeRedemption === "P";
  checkRedeemable(one, partial);
  // A partial request without an amount counts as 0, which partOf refuses. For the whole deposit,
  // the amount in the request is ignored.
  const taken = partial ? partOf(one, Number(body.redemptionAmount?.amount ?? 0)) : one.currentPrincipalAmount.amount;
  const figures = yieldOf(one, taken);
  // What would be left in the deposit, from which the revised maturity amount is worked out below.
  const remaining = partsWithout(one, taken);
  // After a full redemption nothing remains, so the revised principal, maturity amount and rate
  // are all 0. A partial one keeps the rate.
  return {
    deposit: one,
    figures,
    record: {
      accountId: one.id,
      module: one.module,
      date: today(),
      typeRedemption: partial ? "P" : "F",
      maturityAmount: one.maturityAmount,
      redemptionAmount: money(taken, currency),
      charges: money(figures.penalty, currency),
      netCreditAmt: money(figures.payout, currency),
      revisedPrincipalAmount: money(one.currentPrincipalAmount.amount - taken, currency),
      revisedMaturityAmount: partial ? maturityOf(one, remaining) : money(0, currency),
      revisedInterestRate: partial ? one.interestRate : 0,
    },
  };
}

/**
 * Makes the handler for one task. The tasks for term and recurring deposits differ just in the
 * code under which the receipt is kept.
 */
const redeem = (taskCode: string) => (call: Redemption) => {
  // Must come before takeOut: the record subtracts the amount from the current principal, and
  // would subtract it a second time if the money had already left.
  const { deposit: one, record } = priced(call);
  // Only the first payout instruction is used, so the whole payout goes to one account. It's
  // resolved before takeOut is called.
  takeOut(one, record.redemptionAmount.amount, [payoutOf(call.user, call.body.payoutInstructions?.[0])]);
  keepReceipt(call.user, taskCode, {
    title: "Deposit Redemption Receipt",
    main: [written(record.netCreditAmt), `from ${one.productDTO.name}`],
    facts: [
      ["Deposit", one.id.displayValue],
      ["Redeemed", written(record.redemptionAmount)],
      ["Charges", written(record.charges)],
    ],
  });
  return { ...record, redemptionDetail: [{ redeemReferenceNo: newReference(12) }] };
};

/** Lists show the amount that is taken out of the deposit. What the account receives changes every day. */
const lists: Lists = ({ user, accountId, body }) => {
  // Used for its record only, so nothing is taken out here. A redemption that isn't possible is
  // refused at this point, too.
  const { record } = priced({ user, accountId, body } as Redemption);
  return { amount: record.redemptionAmount, accountId: record.accountId, creditAccountId: body.payoutInstructions?.[0]?.accountId };
};

/**
 * The form for partial redemptions names its fields differently, so it can't share the function
 * above. The amount appears as it was requested: partOf checks and rounds it when the redemption
 * is carried out.
 */
const listsPart: Lists = ({ user, body }) => {
  const one = runningDeposit(user, body.tdAccount);
  return {
    amount: money(Number(body.redemptionAmount), one.currencyCode),
    accountId: one.id,
    creditAccountId: identifier(body.casaAccount),
  };
};

export default [
  get("cz/v1/tdredeem/{accountId}", ({ user, accountId }) => {
    const { interest, netInterest, penalty, payout, ran } = yieldOf(runningDeposit(user, accountId, "MATURED"));
    // The amounts are bare numbers, while the months and days of the term are sent as text.
    return {
      tdInterestAmount: interest,
      tdFinalRedeemAmount: payout,
      interestPenalty: penalty,
      netInterest,
      actualTermMonths: `${ran.months}`,
      actualTermDays: `${ran.days}`,
    };
  }),
  get("cz/v1/tdredeem/{accountId}/closure", ({ user, accountId }) => {
    const { payout, netInterest, rate } = yieldOf(runningDeposit(user, accountId, "MATURED"));
    return { preclosureAmt: payout, interestAmt: netInterest, interestRate: rate };
  }),
  put("cz/v1/tdredeempolicy/{accountId}/redeem", redemption, (call) => {
    // Called just for its refusals. The braces drop the result, so the answer only tells that the
    // redemption is possible.
    priced(call);
  }),
  asks([
    post("accounts/deposit/{accountId}/penalities", redemption, (call) => ({ redemptionDetailDTO: priced(call).record })),
    post("accounts/deposit/{accountId}/redemptions?simulation=true", redemption, (call) => ({ redemptionDetailDTO: priced(call).record })),
  ]),
  task(
    "TD_F_RTD",
    "Close Term Deposit",
    post("accounts/deposit/{accountId}/redemptions?simulation=false", redemption, redeem("TD_F_RTD")),
    { lists },
  ),
  task("TD_F_RRD", "Redeem Recurring Deposit", post("accounts/deposit/{accountId}/redemptions", redemption, redeem("TD_F_RRD")), { lists }),

  get("cz/v1/tdpartialredeem/{accountId}", ({ user, accountId }) => {
    const one = runningDeposit(user, accountId);
    const { penalty, netInterest, ran } = yieldOf(one);
    const most = mostOf(one);
    // The percentage is rounded down, so that it never stands for more than the limit: 499000 of
    // 500000 is 99.8%, which is shown as 99. The customer hasn't named an amount yet, so the
    // penalty and the interest don't depend on one.
    return {
      tdAccount: {
        idCustomer: one.partyId.displayValue,
        nbrAccount: one.id.displayValue,
        nbrBranch: one.branchCode,
        codCurrency: one.currencyCode,
        availableBalance: one.availableBalance.amount,
      },
      tdDetails: {
        depositDate: one.openingDate,
        maturityDate: one.maturityDate,
        principleAmount: one.currentPrincipalAmount.amount,
        interestRate: one.interestRate,
        depositNumber: one.depositNumber,
        namProduct: one.productDTO.name,
        rolloverType: one.rollOverType,
        payoutDetails: one.payoutInstructions.map(({ type, percentage, accountId: to }) => ({
          payoutType: type,
          percentage,
          account: to.displayValue,
        })),
      },
      partialRedeemAmount: most,
      partialRedeemPercentage: Math.floor((most / one.currentPrincipalAmount.amount) * 100),
      originalDepositRate: one.interestRate,
      interestPenalty: penalty,
      netInterest,
      actualTermMonths: `${ran.months}`,
      actualTermDays: `${ran.days}`,
    };
  }),
  task(
    "TD_F_PRTD",
    "Partial Redeem Term Deposit",
    post(
      "cz/v1/tdpartialredeem",
      { "custId?": "text", tdAccount: "text", "transactionBranch?": "text", redemptionAmount: "number", casaAccount: "text" },
      ({ user, body }) => {
        const one = runningDeposit(user, body.tdAccount);
        // This request has no type, as it's always for a part of the deposit.
        checkRedeemable(one, true);
        const taken = partOf(one, body.redemptionAmount);
        takeOut(one, taken, [{ type: "I", account: body.casaAccount }]);
        // The first amount is the rounded one that was really taken out, and the balance is read
        // after that, so it's what is left.
        return { status: done, amountRedeemed: taken, accPrincipalBal: one.currentPrincipalAmount.amount };
      },
    ),
    { lists: listsPart },
  ),
];
