/*
 * Lets retail customers list, add, change and delete their own spending budgets. New and changed
 * budgets pass through the same check, which turns what was sent into the terms to store. All
 * customers' budgets share one list, so each handler first narrows it to the user's party.
 */
import type { User } from "../data/users";
import { dayAsked } from "../server/clock";
import { digits } from "../server/digits";
import { discard, findOrRefuse } from "../server/records";
import { refuse } from "../server/refusal";
import { by, get, post, put, remove } from "../server/resource";
import { oneOf, type Shaped } from "../server/shape";
import { type Budget, budgets, periodFrom } from "./data/budgets";
import { categoriesFor } from "./data/spend-categories";

const takes = {
  categoryId: "text",
  amount: "amount",
  frequency: oneOf("Monthly"),
  periodicity: oneOf("Once", "Custom"),
  "customPeriodicityValue?": "number",
  "startDate?": "date",
  "endDate?": "date",
} as const;

const ownOf = ({ party }: User) => budgets.filter(({ partyId }) => partyId === party.id.value);

/**
 * What a customer decides about a budget. The ids, the party and the version are set by the
 * handlers.
 */
type Terms = Pick<Budget, "categoryId" | "amount" | "frequency" | "periodicity" | "startDate" | "endDate">;

function checked(user: User, sent: Shaped<typeof takes>): Terms {
  const { categoryId, frequency, periodicity, customPeriodicityValue: count, startDate, endDate } = sent;
  findOrRefuse(categoriesFor(user), categoryId, "categoryId");
  const amount = { amount: Number(sent.amount.amount), currency: sent.amount.currency };
  // Written as a negation so that NaN is refused along with zero and negative amounts.
  if (!(amount.amount > 0)) refuse("PERN_BDG_0001", "Please enter a valid amount");
  const terms = { categoryId, amount, frequency, periodicity };
  // A one-time budget starts on the day asked for by dayAsked and ignores any dates sent.
  if (periodicity === "Once") return { ...terms, ...periodFrom(dayAsked(), 1) };
  if (!startDate || !endDate || !count) return refuse("PERN_BDG_0002", "Please enter the budget's first and last day.");
  const period = periodFrom(startDate, count);
  // The last day is worked out from the first day and the count, and the one sent must agree with
  // it.
  if (count < 1 || period.endDate !== endDate.slice(0, 10)) refuse("PERN_BDG_0003", "A budget can't end before it starts.");
  return { ...terms, ...period };
}

export default by(
  ["RETAIL"],
  [
    get("budget", ({ user }) => ({ budgetDTOs: ownOf(user).map(({ partyId: _, ...budget }) => budget) })),
    post("budget", takes, ({ user, body }) => {
      const terms = checked(user, body);
      if (ownOf(user).some(({ categoryId }) => categoryId === body.categoryId))
        refuse("PERN_BDG_0004", "There is already a budget for this category.");
      const budget = { budgetId: digits(6), versionId: 1, partyId: user.party.id.value, ...terms };
      budgets.push(budget);
      return { budgetId: budget.budgetId };
    }),
    put("budget/{budgetId}", { ...takes, "versionId?": "number" }, ({ user, budgetId, body }) => {
      const budget = findOrRefuse(ownOf(user), budgetId, "budgetId");
      // A client that sends no version skips this check. If it sends 1 while the budget is at 2,
      // it is refused.
      if (body.versionId && body.versionId !== budget.versionId)
        refuse("PERN_BDG_0005", "This budget was changed elsewhere. Please reload it.");
      if (body.categoryId !== budget.categoryId) refuse("PERN_BDG_0006", "A budget's category can't be changed.");
      // The check runs before anything is assigned, so a refusal leaves both the terms and the
      // version unchanged.
      Object.assign(budget, checked(user, body), { versionId: budget.versionId + 1 });
    }),
    remove("budget/{budgetId}", ({ user, budgetId }) => {
      // discard searches everyone's budgets, so ownership must be established first.
      findOrRefuse(ownOf(user), budgetId, "budgetId");
      discard(budgets, budgetId, "budgetId");
    }),
  ],
);
