/*
 * Serves savings goals over the routes at the end. Anyone may read the products and use the
 * calculator; retail users list, open, fund, withdraw from, schedule and update their own goals. A
 * handler finds the goal or product first, checks the request against it, and then changes the
 * goal in the shared list or moves money through payInto and payFrom. Routes that touch money or
 * settings are wrapped by money, which names the goal for the task lists. Opening a goal and
 * calculating one share the same product checks.
 */
import { compare, rounded } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import type { GoalInstruction } from "@/records/goals";
import { accountOf } from "../data/accounts";
import { contents, isOpenTo } from "../data/contents";
import { later } from "../data/dates";
import type { User } from "../data/users";
import { checkBankCode } from "../places/financial-institutions";
import { dayAsked, today } from "../server/clock";
import { digits } from "../server/digits";
import { properties } from "../server/lookup";
import { findOrRefuse, where } from "../server/records";
import { refuse, say } from "../server/refusal";
import { by, type Call, get, type Lists, post, put, remove, task } from "../server/resource";
import { oneOf, type Shaped } from "../server/shape";
import { goalCategories, statusOf } from "./data/goal-categories";
import { checkGoal, contributionTo, goalProducts, rateOfGoal, shownProduct } from "./data/goal-products";
import {
  activeGoal,
  balanceOf,
  checkTarget,
  close,
  entriesOf,
  type Goal,
  goalOf,
  goals,
  listedGoal,
  type PayOut,
  payFrom,
  payInto,
  productOf,
  shownGoal,
} from "./data/goals";

/**
 * Shared by the calculator and the standing instructions, so a frequency that the calculator
 * accepts can also be scheduled.
 */
const frequency = oneOf("Monthly", "Weekly", "Quarterly");
/**
 * The handlers look an account up by its value alone; a displayValue is accepted but has no say in
 * which account is used.
 */
const account = { value: "text", "displayValue?": "text" } as const;

/**
 * A question mark at the end of a key makes it optional. The rate, interest and contribution may
 * be sent, but calculate works out its own and ignores them, as it does the day and date of the
 * tenure.
 */
const calculation = {
  categoryId: "text",
  "subCategoryId?": "text",
  targetAmount: "amount",
  "contributionAmount?": "amount",
  initialDepositAmount: "amount",
  "interestRate?": "number",
  tenure: { year: "number", month: "number", "day?": "number", "date?": "date" },
  frequency,
  "interestAmount?": "amount",
} as const;

/**
 * Used both when a goal is opened and when an instruction is added later. The rules between its
 * fields are in checkedPayIn.
 */
const standing = {
  frequency,
  contributionAmount: "amount",
  debitAccount: account,
  startDate: "date",
  endDate: "date",
} as const;

/**
 * Only the mode is required here, because the other fields that must be present depend on it.
 * checkedPayout enforces that.
 */
const payout = {
  mode: oneOf("Self", "Internal", "Domestic"),
  "selfAccountId?": account,
  "accountId?": "text",
  "branch?": "text",
  "accountName?": "text",
  "network?": "text",
  "bankCode?": "text",
} as const;

const picture = { value: "text" } as const;

/** Returns the product for goals of a category. Refused if the category is no longer offered. */
function offered(categoryId: string, subCategoryId?: string) {
  const category = findOrRefuse(goalCategories, categoryId, "categoryId");
  // The sub-category is sought only within its own category, so an id from another category is
  // refused. Without an id this step is skipped.
  const sub = subCategoryId ? findOrRefuse(category.subCategories ?? [], subCategoryId, "categoryId") : undefined;
  // Both levels must be active: an active sub-category doesn't help if its category has been
  // withdrawn.
  if ([category, ...(sub ? [sub] : [])].some((entry) => statusOf(entry) !== "ACT"))
    refuse("PERN_GOL_0004", "Goals of this category are no longer offered.");
  // The product depends on the category alone; the sub-category matters only for the checks above.
  return productOf(category);
}

/**
 * Rounds to the precision of the currency before anything is compared or stored, so the limits are
 * tested on the same figure that the goal keeps.
 */
const amountOf = ({ amount, currency }: Amount) => ({ amount: rounded(Number(amount), currency), currency });

/**
 * Gives the contribution needed per period to reach a target. Nothing is stored, and the checks
 * match those of create, so a goal refused here for its size or term is refused there too.
 */
function calculate({ body }: { body: Shaped<typeof calculation> }) {
  const { tenure, frequency } = body;
  const product = offered(body.categoryId, body.subCategoryId);
  const [targetAmount, initialDepositAmount] = [amountOf(body.targetAmount), amountOf(body.initialDepositAmount)];
  // The limits and rates count in whole months: 1 year and 6 months give 18.
  const months = tenure.year * 12 + tenure.month;
  checkGoal(product, targetAmount, months);
  // An initial deposit equal to the target is accepted; the contribution then comes out as 0.
  if (initialDepositAmount.amount > targetAmount.amount) refuse("PERN_GOL_0005", "Initial amount cannot be greater than Goal Amount");
  // The rate follows from the product, the target and the term, so checkGoal has to accept these
  // first.
  const interestRate = rateOfGoal(product, targetAmount.amount, months);
  // For example, a target of 100,000 with 10,000 saved, over 12 months at 5 per cent, needs
  // 7288.01 a month.
  const contribution = contributionTo(targetAmount.amount, initialDepositAmount.amount, months, frequency, interestRate);
  return {
    goalCalculatorDetails: {
      targetAmount: { amount: targetAmount.amount },
      initialDepositAmount: { amount: initialDepositAmount.amount },
      contributionAmount: { amount: contribution },
      tenure: { year: tenure.year, month: tenure.month },
      frequency,
    },
  };
}

/**
 * Checks a standing instruction, and returns it as the bank stores it. It has to debit one of the user's own accounts and can't last longer
 * than the goal.
 */
function checkedPayIn(user: User, sent: Shaped<typeof standing>, ends: string): GoalInstruction {
  const contributionAmount = amountOf(sent.contributionAmount);
  // Cuts off any time of day, leaving year, month and day. In that form, comparing the strings
  // below also compares the dates.
  const [startDate, endDate] = [sent.startDate.slice(0, 10), sent.endDate.slice(0, 10)];
  const { id } = accountOf(user, sent.debitAccount.value, "CSA", contributionAmount.currency);
  // Written as a negation so that NaN is refused as well as zero and negative amounts.
  if (!(contributionAmount.amount > 0)) refuse("PERN_GOL_0010", "Please enter a valid amount");
  // An instruction may begin today. It needs at least one day between start and end, and may end
  // on the very day the goal does.
  if (startDate < dayAsked()) refuse("PERN_GOL_0020", "A standing instruction can't begin in the past.");
  if (startDate >= endDate) refuse("PERN_GOL_0021", "A standing instruction must end after it begins.");
  if (endDate > ends) refuse("PERN_GOL_0022", "Standing Instructions End date cannot exceed Goal End Date");
  // Keeps the id of the account that was found, not the reference that was sent, so its
  // displayValue isn't stored.
  return { frequency: sent.frequency, contributionAmount, debitAccount: id, startDate, endDate };
}

/** Checks where a goal is to be paid out. Returns only what the mode needs. */
function checkedPayout(user: User, sent: Shaped<typeof payout>): PayOut {
  // Returns a field that the mode requires, or refuses and names the missing one. The cast removes
  // undefined from the type, which holds because refuse doesn't return.
  const need = <Name extends keyof typeof sent>(name: Name) =>
    (sent[name] ?? refuse("PERN_GOL_0023", say`The payment details aren't complete: ${name} is missing.`)) as NonNullable<
      (typeof sent)[Name]
    >;
  // Builds a new object instead of keeping what was sent, so that a branch sent with mode Self,
  // for instance, is dropped.
  const kept: PayOut =
    sent.mode === "Self"
      ? { mode: "Self", selfAccountId: accountOf(user, need("selfAccountId").value, "CSA").id }
      : sent.mode === "Internal"
        ? { mode: "Internal", accountId: need("accountId"), branch: need("branch") }
        : {
            mode: "Domestic",
            accountId: need("accountId"),
            accountName: need("accountName"),
            network: need("network"),
            bankCode: need("bankCode"),
          };
  // Only this mode names another bank, so only here must the code be found among the Indian ones.
  if (kept.mode === "Domestic") checkBankCode("INDIA", kept.bankCode);
  checkTarget(user, kept);
  return kept;
}

/**
 * A picture that exists but isn't open to this visit is answered with 404, as if there were no
 * such record.
 */
function checkedPicture({ value }: { value: string }, { visit }: Pick<Call, "visit">) {
  if (!isOpenTo(findOrRefuse(contents, value, "contentId"), visit)) refuse("PERN_COM_0404", say`There is no record "${value}".`, 404);
  return { value };
}

/**
 * The tenure has no end date here, since create derives it. The productId has to be sent although
 * the category determines it, and create compares the two.
 */
const creation = {
  goalName: "text",
  categoryId: "text",
  "subCategoryId?": "text",
  productId: "text",
  targetAmount: "amount",
  tenure: { year: "number", month: "number" },
  /** Missing if the goal begins empty. */
  "initialDepositAmount?": "amount",
  initialDepositAccount: account,
  "payinDetails?": standing,
  payoutDetails: payout,
  "contentId?": picture,
} as const;

/**
 * Opens a goal. The checks come before payInto and push, so a refused request neither debits the
 * account nor leaves a goal in the list.
 */
function create({ user, body, ...call }: Pick<Call<never, Shaped<typeof creation>>, "user" | "body" | "visit">) {
  // A goal stores null if it has no sub-category, while offered expects undefined, hence the
  // conversion in the next line.
  const { categoryId, subCategoryId = null, tenure, goalName } = body;
  const product = offered(categoryId, subCategoryId ?? undefined);
  if (body.productId !== product.productId) refuse("PERN_GOL_0006", "This product isn't for goals of this category.");
  const targetAmount = amountOf(body.targetAmount);
  checkGoal(product, targetAmount, tenure.year * 12 + tenure.month);
  // A missing deposit becomes 0 in the currency of the target, so the steps below need no special
  // case for it.
  const first = amountOf(body.initialDepositAmount ?? { ...targetAmount, amount: 0 });
  if (first.amount > targetAmount.amount) refuse("PERN_GOL_0005", "Initial amount cannot be greater than Goal Amount");
  // Adds the months and then the years to the day asked. The result is stored as the end of the
  // goal and also limits its standing instruction.
  const date = later(later(dayAsked(), { months: tenure.month }), { years: tenure.year });
  // Looked up even if the goal begins empty, and in the currency of the target.
  const debited = accountOf(user, body.initialDepositAccount.value, "CSA", targetAmount.currency);
  const goal: Goal = {
    id: digits(10),
    partyId: user.party.id.value,
    goalName,
    categoryId,
    subCategoryId,
    productId: product.productId,
    status: "ACTIVE",
    openingDate: today(),
    targetAmount,
    tenure: { ...tenure, date },
    payinDetails: body.payinDetails ? checkedPayIn(user, body.payinDetails, date) : null,
    payoutDetails: checkedPayout(user, body.payoutDetails),
    contentId: body.contentId ? checkedPicture(body.contentId, call) : null,
  };
  // A goal that begins empty gets no entry for a zero amount. The payment comes before the goal is
  // listed, so a payment that fails leaves no goal behind.
  if (first.amount) payInto(goal, debited, first, "First contribution");
  goals.push(goal);
  return { goalDTO: shownGoal(goal) };
}

const topUp = { payinDetails: { contributionAmount: "amount", debitAccount: account } } as const;
/**
 * The amount is optional because a full withdrawal pays out the balance whatever is sent. The
 * handler insists on it for a partial one.
 */
const withdrawal = { withdrawalType: oneOf("FULL", "PARTIAL"), "amount?": "amount", creditAccount: account } as const;

/**
 * Wraps one or more routes as a task for retail users that needs no approval. The more argument
 * adds the amount and accounts that a particular task shows.
 */
const money = (code: string, name: string, area: Parameters<typeof task>[2], more: Lists = () => ({})) =>
  task(code, name, by(["RETAIL"], area), {
    approval: false,
    // A new goal has no id yet, so its name comes from the request; the other tasks look the goal
    // up. Entries from more are spread last and would replace the name.
    lists: (call) => ({ creditAccountName: call.goalId ? goalOf(call.user, call.goalId).goalName : call.body.goalName, ...more(call) }),
  });

/**
 * The list of goals is filtered by party, and routes for a single goal pass the user to goalOf or
 * activeGoal. Transactions are turned round with toReversed, which makes a copy and so leaves the
 * array from entriesOf in its order.
 */
export default [
  properties("DocumentConfig", { DOCUMENT_SIZE: "1000" }),

  by("anyone", [
    get("goals/products", () => ({ goalProductDTOList: goalProducts.map(shownProduct) })),
    get("goals/products/{productId}", ({ productId }) => ({
      goalProductDTO: shownProduct(findOrRefuse(goalProducts, productId, "productId")),
    })),
    post("goals/calculator", calculation, calculate),
  ]),

  by(
    ["RETAIL"],
    [
      get("goals", ({ user, query }) => ({
        goalDTO: where(
          goals.filter(({ partyId }) => partyId === user.party.id.value),
          query,
          "status",
        ).map(listedGoal),
      })),
      get("goals/{goalId}", ({ user, goalId }) => ({ goalDTO: shownGoal(goalOf(user, goalId)) })),
      get("goals/{goalId}/transactions", ({ user, goalId }) => ({
        items: entriesOf(goalOf(user, goalId)).toReversed(),
      })),
    ],
  ),

  money("CH_F_CGL", "Create Goal", post("goals", creation, create), ({ body }) => ({
    amount: body.initialDepositAmount,
    accountId: body.initialDepositAccount,
  })),
  money(
    "CH_F_TGL",
    "Top Up Goal",
    post("goals/{goalId}/topup", topUp, ({ user, goalId, body: { payinDetails } }) => {
      const goal = activeGoal(user, goalId);
      // The same product setting governs standing instructions, since they add money too.
      if (!productOf(goal).goalFacilityParameter.isTopupAllowed) refuse("PERN_GOL_0030", "You can't add money to this goal.");
      payInto(goal, accountOf(user, payinDetails.debitAccount.value, "CSA"), amountOf(payinDetails.contributionAmount), "Top up");
      return { goalDTO: shownGoal(goal) };
    }),
    ({ body }) => ({ amount: body.payinDetails.contributionAmount, accountId: body.payinDetails.debitAccount }),
  ),
  money(
    "CH_F_WGL",
    "Withdraw from Goal",
    post("goals/{goalId}/withdrawal", withdrawal, ({ user, goalId, body }) => {
      const goal = activeGoal(user, goalId);
      // Read before any payment, because a full withdrawal pays out exactly this figure and a
      // partial one is measured against it.
      const balance = balanceOf(goal);
      const { goalFacilityParameter, partialRedeemParameter } = productOf(goal);
      const target = accountOf(user, body.creditAccount.value, "CSA", goal.targetAmount.currency);
      if (body.withdrawalType === "FULL") {
        // An empty goal can still be closed; it just has nothing to pay out.
        if (balance) payFrom(goal, target, balance, "Full withdrawal");
        close(goal);
        return { goalDTO: shownGoal(goal) };
      }
      const { amount, currency } = amountOf(body.amount ?? refuse("PERN_GOL_0010", "Please enter a valid amount"));
      // The return tells the type checker that partialRedeemParameter is present from here on.
      if (!goalFacilityParameter.isPartialRedeemAllowed || !partialRedeemParameter)
        return refuse("PERN_GOL_0031", "This goal can only be withdrawn in full.");
      // Has to come before the limits, which compare bare numbers and would mean nothing in
      // another currency.
      if (currency !== goal.targetAmount.currency) refuse("PERN_GOL_0001", say`Goals must be in ${goal.targetAmount.currency}.`);
      // Both limits are inclusive.
      if (amount < partialRedeemParameter.minAmount.amount || amount > partialRedeemParameter.maxAmount.amount)
        refuse("PERN_GOL_0032", "You can't withdraw this amount in one go.");
      // The whole balance is refused too: from 5,000, a withdrawal of 5,000 must be a full one. A
      // partial withdrawal therefore always leaves something in the goal, and only the full branch
      // closes it.
      if (compare(amount, balance, currency) >= 0)
        refuse("PERN_GOL_0033", "You can't withdraw everything this way. Please withdraw the goal in full instead.");
      payFrom(goal, target, amount, "Partial withdrawal");
      return { goalDTO: shownGoal(goal) };
    }),
    ({ user, goalId, body }) => ({
      amount: body.amount ?? shownGoal(goalOf(user, goalId)).currentAmount,
      creditAccountId: body.creditAccount,
    }),
  ),
  money(
    "CH_F_SGL",
    "Goal Standing Instruction",
    [
      post("goals/{goalId}/standingInstruction", { payinDetails: standing }, ({ user, goalId, body }) => {
        const goal = activeGoal(user, goalId);
        // A goal holds one instruction at a time. To change it, the customer removes it and adds
        // another.
        if (goal.payinDetails) refuse("PERN_GOL_0034", "This goal already has a standing instruction.");
        if (!productOf(goal).goalFacilityParameter.isTopupAllowed) refuse("PERN_GOL_0030", "You can't add money to this goal.");
        // The goal's stored end date is the limit, just as the computed one is in create.
        goal.payinDetails = checkedPayIn(user, body.payinDetails, goal.tenure.date);
        return { goalDTO: shownGoal(goal) };
      }),
      remove("goals/{goalId}/standingInstruction", ({ user, goalId }) => {
        const goal = activeGoal(user, goalId);
        if (!goal.payinDetails) refuse("PERN_GOL_0035", "This goal has no standing instruction.");
        // Null is also what create stores for a goal without an instruction, so a new one can be
        // added afterwards.
        goal.payinDetails = null;
      }),
    ],
    ({ body }) => ({ amount: body?.payinDetails?.contributionAmount, accountId: body?.payinDetails?.debitAccount }),
  ),
  money(
    "CH_F_UGL",
    "Update Goal",
    put("goals/{goalId}", { "payoutDetails?": payout, "contentId?": picture }, ({ user, goalId, body, ...call }) => {
      const goal = activeGoal(user, goalId);
      // Details that are sent replace the old ones as a whole and aren't merged with them; those
      // left out of the request stay as they are.
      if (body.payoutDetails) goal.payoutDetails = checkedPayout(user, body.payoutDetails);
      if (body.contentId) goal.contentId = checkedPicture(body.contentId, call);
      return { goalDTO: shownGoal(goal) };
    }),
  ),
];
