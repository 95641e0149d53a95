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

/** The categories that goals can be set for, unless others are looked for. */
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

/** What to set aside in each period. */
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

/** A goal with what is there. */
export interface WholeGoal extends Goal {
  currentAmount: Amount;
}

/** What not every bank tells of a goal. */
type Unsure = "goalName" | "status" | "isTopupAllowed" | "isPartialRedeemAllowed";
type ToldGoal = Omit<Goal, Unsure | "targetAmount"> & Partial<Pick<Goal, Unsure>> & { targetAmount: { amount: number; currency?: string } };

/**
 * Not every bank's record has all that a goal's page needs: what is there follows from what was paid in and out, its state from the list that
 * it was found in. What may be done with it is offered unless the bank says otherwise.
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

/** The list tells neither the goals' names nor what is there. The designer's sample, which has no goals behind it, does. */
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
  /** Of a part: a full one takes what there is. */
  amount?: Amount;
  creditAccount: Identifier;
}

export const withdrawFromGoal = (goalId: string, withdrawal: Withdrawal): Promise<unknown> =>
  baseService.add({ url: "goals/{goalId}/withdrawal", body: withdrawal }, { goalId });

export const startStandingInstruction = (goalId: string, payinDetails: GoalInstruction): Promise<unknown> =>
  baseService.add({ url: "goals/{goalId}/standingInstruction", body: { payinDetails } }, { goalId });

export const stopStandingInstruction = (goalId: string): Promise<unknown> =>
  baseService.remove({ url: "goals/{goalId}/standingInstruction" }, { goalId });

/** Only what is given changes. */
export const updateGoal = (goalId: string, change: Partial<Pick<Goal, "payoutDetails" | "contentId">>): Promise<Answer> =>
  baseService.update({ url: "goals/{goalId}", body: change }, { goalId });
