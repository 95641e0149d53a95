import { rounded, sumOf } from "@/base-models/money";
import type { Amount, Identifier } from "@/base-models/values";
import type { Goal as AppGoal, GoalTransaction } from "@/records/goals";
import type { Frequency } from "@/records/payments";
import { type Account, accountNumbered, accountOf, accounts } from "../../data/accounts";
import { raiseOn, unpaid } from "../../data/alerts";
import { later, months } from "../../data/dates";
import { book, pay } from "../../data/ledger";
import { local, localCurrency } from "../../data/market";
import { identifier, parties } from "../../data/parties";
import type { User } from "../../data/users";
import { isDueOn } from "../../payments/data/schedule";
import { daily, today } from "../../server/clock";
import { findOrRefuse } from "../../server/records";
import { newReference } from "../../server/reference";
import { Refusal, refuse } from "../../server/refusal";
import { seed, stored } from "../../server/state";
import { goalCategories } from "./goal-categories";
import { type GoalFrequency, goalProducts, rateOfGoal } from "./goal-products";

/** The account to which a goal's money is paid out: one of the customer's own, another one at this bank, or one at another bank. */
export type PayOut =
  | { mode: "Self"; selfAccountId: Identifier }
  | { mode: "Internal"; accountId: string; branch: string }
  | { mode: "Domestic"; accountId: string; accountName: string; network: string; bankCode: string };

/** A customer's goal. `contentId` is the customer's own picture. Without one, the category's picture is shown. */
export interface Goal
  extends Pick<
    AppGoal,
    "id" | "goalName" | "status" | "openingDate" | "targetAmount" | "tenure" | "payinDetails" | "contentId" | "closingDate"
  > {
  partyId: string;
  categoryId: string;
  subCategoryId: string | null;
  productId: string;
  payoutDetails: PayOut;
}

interface GoalEntry extends GoalTransaction {
  goalId: string;
  transactionType: "C" | "D";
}

/** Goals have a ledger of their own, because their money isn't in an account that customers could choose elsewhere. */
const goalEntries = stored((): GoalEntry[] => []);

export const entriesOf = ({ id }: Goal): GoalEntry[] => goalEntries.filter(({ goalId }) => goalId === id);

export const balanceOf = (goal: Goal): number =>
  sumOf(
    entriesOf(goal).map(({ transactionType, amount }) => (transactionType === "C" ? 1 : -1) * (amount?.amount ?? 0)),
    goal.targetAmount.currency,
  );

function enter(goal: Goal, amount: number, description: string, date = today()): void {
  goalEntries.push({
    key: { transactionReferenceNumber: newReference(14) },
    goalId: goal.id,
    date,
    description,
    transactionType: amount < 0 ? "D" : "C",
    amount: { amount: rounded(Math.abs(amount), goal.targetAmount.currency), currency: goal.targetAmount.currency },
  });
}

/** Moves money from an account into a goal. */
export function payInto(goal: Goal, account: Account, amount: Amount, description: string): void {
  if (!(amount.amount > 0)) refuse("PERN_GOL_0010", "Please enter a valid amount");
  pay(account, amount, `Goal ${goal.goalName}`);
  enter(goal, amount.amount, description);
}

/** Takes money out of a goal; without an account it leaves the bank. */
export function payFrom(goal: Goal, account: Account | undefined, amount: number, description: string): void {
  enter(goal, -amount, description);
  if (account) book(account, amount, `Goal ${goal.goalName}`);
}

export function close(goal: Goal): void {
  Object.assign(goal, { status: "CLOSED", closingDate: today(), payinDetails: null });
}

export const productOf = ({ productId }: Pick<Goal, "productId">) => findOrRefuse(goalProducts, productId, "productId");

/** Finds one of the user's own goals. Refused if there is none. */
export const goalOf = (user: User, id: string): Goal =>
  findOrRefuse(
    goals.filter(({ partyId }) => partyId === user.party.id.value),
    id,
  );

export function activeGoal(user: User, id: string): Goal {
  const goal = goalOf(user, id);
  if (goal.status !== "ACTIVE") refuse("PERN_GOL_0011", "This goal is closed.");
  return goal;
}

/** A goal as it's returned to its owner. */
export function shownGoal(goal: Goal) {
  const { goalFacilityParameter, partialRedeemParameter } = productOf(goal);
  const category = findOrRefuse(goalCategories, goal.categoryId, "categoryId");
  const { partyId: _, ...record } = goal;
  const { currency } = goal.targetAmount;
  const withdrawn = goalEntries.findLast(({ goalId, transactionType }) => goalId === goal.id && transactionType === "D");
  return {
    ...record,
    contentId: goal.contentId ?? category.contentId,
    categoryName: category.categoryName,
    subCategoryName: category.subCategories?.find(({ categoryId }) => categoryId === goal.subCategoryId)?.categoryName ?? null,
    currentAmount: { amount: balanceOf(goal), currency },
    productMin: partialRedeemParameter?.minAmount.amount ?? null,
    productMax: partialRedeemParameter?.maxAmount.amount ?? null,
    ...goalFacilityParameter,
    finalAmount: goal.status === "CLOSED" ? withdrawn?.amount : undefined,
  };
}

/** A goal as lists return it. Its name, category and current amount are only returned by its own address. */
export function listedGoal(goal: Goal) {
  const { id, targetAmount, tenure, payinDetails, payoutDetails, contentId } = shownGoal(goal);
  return {
    id,
    payoutDetails,
    contentId,
    targetAmount: { amount: targetAmount.amount },
    tenure: { date: tenure.date },
    payinDetails: payinDetails && { frequency: payinDetails.frequency },
  };
}

/** The account at this bank that a goal is paid out to. Undefined if it's paid out to another bank. */
const payoutAccount = ({ payoutDetails }: Goal): Account | undefined =>
  payoutDetails.mode === "Domestic"
    ? undefined
    : payoutDetails.mode === "Self"
      ? accounts.find(({ id }) => id.value === payoutDetails.selfAccountId.value)
      : accountNumbered(payoutDetails.accountId);

/** Refuses an account at this bank that a goal can't be paid out to. */
export function checkTarget(user: User, payout: PayOut): void {
  if (payout.mode === "Self") accountOf(user, payout.selfAccountId.value, "CSA", local(0).currency);
  if (payout.mode !== "Internal") return;
  const account = accountNumbered(payout.accountId);
  if (account?.branchCode !== payout.branch || account.type !== "CSA" || account.status !== "ACTIVE")
    refuse("PERN_GOL_0012", "This branch has no such account.");
  if (account.currencyCode !== local(0).currency) refuse("PERN_GOL_0013", "This account is in another currency.");
}

const frequencies: Record<GoalFrequency, Frequency> = { Weekly: "30", Monthly: "50", Quarterly: "70" };

const monthsOf = ({ tenure }: Goal) => tenure.year * 12 + tenure.month;

/** Pays the due contributions into goals, adds interest each month on the day on which the goal was opened, and pays out goals that end. */
daily(() => {
  for (const goal of goals.filter(({ status }) => status === "ACTIVE")) {
    const { payinDetails, openingDate, tenure } = goal;
    if (payinDetails && isDueOn({ ...payinDetails, frequency: frequencies[payinDetails.frequency] }, today())) {
      const account = accounts.find(({ id }) => id.value === payinDetails.debitAccount.value);
      const { contributionAmount } = payinDetails;
      try {
        if (account) payInto(goal, account, contributionAmount, "Standing instruction");
      } catch (error) {
        // If the account lacks the money, the next attempt is made when the next contribution is due.
        if (!(error instanceof Refusal)) throw error;
        raiseOn(account!, "PC_UNPAID", unpaid(`goal ${goal.goalName}`, contributionAmount, error.message));
      }
    }
    if (today() > openingDate && isDueOn({ startDate: openingDate, frequency: "50" }, today())) {
      const rate = rateOfGoal(productOf(goal), goal.targetAmount.amount, monthsOf(goal));
      const interest = rounded((balanceOf(goal) * rate) / 1200, goal.targetAmount.currency);
      if (interest) enter(goal, interest, "Interest");
    }
    if (today() < tenure.date) continue;
    const balance = balanceOf(goal);
    if (balance) payFrom(goal, payoutAccount(goal), balance, "Paid out at maturity");
    close(goal);
  }
});

/** Goals need accounts in the bank's own currency. If that isn't rupees, a dollar account takes the place of this one. */
const own = (number: string) => identifier(localCurrency() === "INR" ? number : "100100004124");

function sample(
  id: string,
  goalName: string,
  categoryId: string,
  target: number,
  opened: number,
  term: number,
  more: Partial<Goal> = {},
): Goal {
  const openingDate = months(-opened).slice(0, 10);
  return {
    id,
    partyId: parties.asha.id.value,
    goalName,
    categoryId,
    subCategoryId: null,
    productId: findOrRefuse(goalCategories, categoryId, "categoryId").productId,
    status: "ACTIVE",
    openingDate,
    targetAmount: local(target),
    tenure: { year: Math.floor(term / 12), month: term % 12, date: later(openingDate, { months: term }) },
    payinDetails: null,
    payoutDetails: { mode: "Self", selfAccountId: own("100100004121") },
    contentId: null,
    ...more,
  };
}

/**
 * Sample goals: one with a monthly contribution, one that has reached its target, one that allows no partial withdrawals, and one that is
 * closed.
 */
export const goals = stored((): Goal[] => [
  sample("3000000001", "Our first car", "GC02", 400_000, 8, 24, {
    payinDetails: {
      frequency: "Monthly",
      contributionAmount: local(15_000),
      debitAccount: own("A4122"),
      startDate: months(-7).slice(0, 10),
      endDate: months(15).slice(0, 10),
    },
  }),
  sample("3000000002", "Silver wedding", "GC04", 60_000, 11, 14),
  sample("3000000003", "A house by the lake", "GC01", 2_500_000, 5, 96),
  sample("3000000004", "Week in the mountains", "GC03", 50_000, 15, 12, {
    subCategoryId: "GC0302",
    status: "CLOSED",
    closingDate: months(-3).slice(0, 10),
  }),
]);

seed(() => {
  const [car, wedding, house, mountains] = goals as [Goal, Goal, Goal, Goal];
  const book = (goal: Goal, monthsAgo: number, rupees: number, description: string) =>
    enter(goal, Math.sign(rupees) * local(Math.abs(rupees)).amount, description, months(-monthsAgo).slice(0, 10));
  book(car, 8, 40_000, "First contribution");
  for (let month = 7; month > 0; month--) book(car, month, 15_000, "Standing instruction");
  book(wedding, 11, 45_000, "First contribution");
  book(wedding, 4, 15_000, "Top up");
  book(house, 5, 300_000, "First contribution");
  book(mountains, 15, 50_000, "First contribution");
  book(mountains, 3, 2_500, "Interest");
  book(mountains, 3, -52_500, "Paid out at maturity");
});
