import { type PartialResult, readLists } from "@/base-models/calls/reading";
import { localCurrency, sumOf } from "@/base-models/money";
import type { Answer, CallOptions } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import type {
  Goal,
  GoalCategory,
  GoalFrequency,
  GoalInstruction,
  GoalProduct,
  GoalTransaction,
  ListedGoal,
  WholeGoalCategory,
} from "@/records/goals";

export interface Calculation {
  categoryId: string;
  subCategoryId?: string | null;
  targetAmount: Amount;
  initialDepositAmount: Amount;
  tenure: { year: number; month: number };
  frequency: GoalFrequency;
}

export interface Calculated extends Calculation {
  contributionAmount: Amount;
}

interface CategoryCriteria {
  categoryName?: string;
  categoryCode?: string;
  status: "ACT" | "";
}

/** Reads the categories that goals can be set for, or those that match other criteria. */
export const fetchCategories = (criteria: CategoryCriteria = { status: "ACT" }, how?: CallOptions): Promise<readonly GoalCategory[]> =>
  fetchList("goalCategories", { url: "goals/categories", query: { ...criteria }, ...how });

export const oneCategory = { url: "goals/categories/{categoryId}" } as const;

export const fetchCategory = (categoryId: string): Promise<WholeGoalCategory> =>
  fetchRecord("goalCategoryDetails", oneCategory, { categoryId });

export const fetchProducts = (): Promise<readonly GoalProduct[]> =>
  fetchList("goalProductDTOList", {
    url: "goals/products",
    lists: [
      "goalAmountParameters",
      "goalAmountParameters.interestRate.slabs",
      "goalAmountParameters.interestRate.slabs.interestSlabRateList",
    ],
  });

export const fetchProduct = (productId: string): Promise<GoalProduct> =>
  fetchRecord(
    "goalProductDTO",
    {
      url: "goals/products/{productId}",
      lists: [
        "goalAmountParameters",
        "goalAmountParameters.interestRate.slabs",
        "goalAmountParameters.interestRate.slabs.interestSlabRateList",
      ],
    },
    { productId },
  );

/** Calculates the contribution for each period. */
export async function calculate(goal: Calculation): Promise<Calculated> {
  const { tenure, subCategoryId = null, ...figures } = goal;
  const { goalCalculatorDetails }: { goalCalculatorDetails: { contributionAmount: { amount: number } } } = await baseService.add({
    url: "goals/calculator",
    readOnly: true,
    body: {
      ...figures,
      subCategoryId,
      tenure: { ...tenure, day: null, date: null },
      contributionAmount: null,
      interestRate: null,
      interestAmount: null,
    },
  });
  const { amount } = goalCalculatorDetails.contributionAmount;
  return { ...goal, contributionAmount: { amount, currency: goal.targetAmount.currency } };
}

export const createGoal = (goal: object): Promise<Answer> => baseService.add({ url: "goals", body: goal });

export const fetchTransactions = (goalId: string): Promise<readonly GoalTransaction[]> =>
  fetchList("items", { url: "goals/{goalId}/transactions" }, { goalId });

/** A goal with the amount that has been saved. */
export interface WholeGoal extends Goal {
  currentAmount: Amount;
}

/** The members of a goal that some banks don't return. */
type Unsure = "goalName" | "status" | "isTopupAllowed" | "isPartialRedeemAllowed";
type ToldGoal = Omit<Goal, Unsure | "targetAmount"> & Partial<Pick<Goal, Unsure>> & { targetAmount: { amount: number; currency?: string } };

/**
 * Reads a goal, and adds what some banks don't return. The saved amount then follows from the transactions, and the status from the list in
 * which the goal was found. Top-ups and partial withdrawals are offered unless the bank says that they aren't allowed.
 */
export async function fetchGoal(goalId: string, listedAs: Goal["status"] = "ACTIVE"): Promise<WholeGoal> {
  const goal: ToldGoal = await fetchRecord("goalDTO", { url: "goals/{goalId}" }, { goalId });
  const { goalName = goal.categoryName ?? goalId, status = listedAs, isTopupAllowed = true, isPartialRedeemAllowed = true } = goal;
  const { amount, currency = localCurrency() } = goal.targetAmount;
  const currentAmount = goal.currentAmount ?? { amount: await fetchSaved(goalId, currency), currency };
  return { ...goal, goalName, status, isTopupAllowed, isPartialRedeemAllowed, targetAmount: { amount, currency }, currentAmount };
}

async function fetchSaved(goalId: string, currency: string): Promise<number> {
  const moved = (await fetchTransactions(goalId)).map(
    ({ amount, transactionType }) => (transactionType === "D" ? -1 : 1) * (amount?.amount ?? 0),
  );
  return sumOf(moved, currency);
}

/**
 * Reads a list of goals. It contains neither their names nor the saved amounts. Only the sample data for the dashboard designer does, as
 * there are no goals behind it.
 */
export const listGoals = (status: Goal["status"]): Promise<readonly ListedGoal[]> =>
  fetchList("goalDTO", {
    url: "goals",
    query: { status },
    mockedUrl: "design-dashboard/data/personal-finance-management/goals-dashboard-card",
  });

export async function fetchGoals(status: Goal["status"]): Promise<readonly WholeGoal[] | PartialResult<readonly WholeGoal[]>> {
  const listed = await listGoals(status);
  return readLists(listed.map(async ({ id }) => [await fetchGoal(id, status)]));
}

type PayIn = Pick<GoalInstruction, "contributionAmount" | "debitAccount">;

export const topUpGoal = (goalId: string, payinDetails: PayIn): Promise<unknown> =>
  baseService.add({ url: "goals/{goalId}/topup", body: { payinDetails } }, { goalId });

export interface Withdrawal {
  withdrawalType: "FULL" | "PARTIAL";
  /** Only for a partial withdrawal. A full one takes everything. */
  amount?: Amount;
  creditAccount: Identifier;
}

export const withdrawFromGoal = (goalId: string, withdrawal: Withdrawal): Promise<unknown> =>
  baseService.add({ url: "goals/{goalId}/withdrawal", body: withdrawal }, { goalId });

export const startStandingInstruction = (goalId: string, payinDetails: GoalInstruction): Promise<unknown> =>
  baseService.add({ url: "goals/{goalId}/standingInstruction", body: { payinDetails } }, { goalId });

export const stopStandingInstruction = (goalId: string): Promise<unknown> =>
  baseService.remove({ url: "goals/{goalId}/standingInstruction" }, { goalId });

/** Changes only the members that are sent. */
export const updateGoal = (goalId: string, change: Partial<Pick<Goal, "payoutDetails" | "contentId">>): Promise<Answer> =>
  baseService.update({ url: "goals/{goalId}", body: change }, { goalId });
