import type { Answer } from "@/framework/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/framework/base-models/service-base";
import type { Goal, GoalCategory, GoalFrequency, GoalInstruction, GoalProduct, GoalTransaction } from "@/records/goals";
import type { Amount, Identifier } from "@/records/values";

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
  interestRate: number;
  /** What the bank adds until the goal is reached. */
  interestAmount: Amount;
}

export const fetchCategories = (): Promise<readonly GoalCategory[]> => fetchList("goalCategories", { url: "goals/categories?status=ACT" });

export const fetchProducts = (): Promise<readonly GoalProduct[]> => fetchList("goalProductDTOList", { url: "goals/products" });

export const fetchProduct = (productId: string): Promise<GoalProduct> =>
  fetchRecord("goalProductDTO", { url: "goals/products/{productId}" }, { productId });

/** What to set aside in each period. */
export async function calculate(goal: Calculation): Promise<Calculated> {
  const { tenure, subCategoryId = null, ...figures } = goal;
  const { goalCalculatorDetails }: { goalCalculatorDetails: Calculated } = await baseService.add({
    url: "goals/calculator",
    onlyAsks: true,
    data: JSON.stringify({
      ...figures,
      subCategoryId,
      tenure: { ...tenure, day: null, date: null },
      contributionAmount: null,
      interestRate: null,
      interestAmount: null,
    }),
  });
  return goalCalculatorDetails;
}

export const fetchGoals = (status: Goal["status"]): Promise<readonly Goal[]> => fetchList("goalDTO", { url: "goals", query: { status } });

export const createGoal = (goal: object): Promise<Answer<{ goalDTO: Goal }>> =>
  baseService.add({ url: "goals", data: JSON.stringify(goal) });

export const fetchGoal = (goalId: string): Promise<Goal> => fetchRecord("goalDTO", { url: "goals/{goalId}" }, { goalId });

export const fetchTransactions = (goalId: string): Promise<readonly GoalTransaction[]> =>
  fetchList("items", { url: "goals/{goalId}/transactions" }, { goalId });

type PayIn = Pick<GoalInstruction, "contributionAmount" | "debitAccount">;

export const topUpGoal = (goalId: string, payinDetails: PayIn): Promise<unknown> =>
  baseService.add({ url: "goals/{goalId}/topup", data: JSON.stringify({ payinDetails }) }, { goalId });

export interface Withdrawal {
  withdrawalType: "FULL" | "PARTIAL";
  /** Of a part: a full one takes what there is. */
  amount?: Amount;
  creditAccount: Identifier;
}

export const withdrawFromGoal = (goalId: string, withdrawal: Withdrawal): Promise<unknown> =>
  baseService.add({ url: "goals/{goalId}/withdrawal", data: JSON.stringify(withdrawal) }, { goalId });

export const startStandingInstruction = (goalId: string, payinDetails: GoalInstruction): Promise<unknown> =>
  baseService.add({ url: "goals/{goalId}/standingInstruction", data: JSON.stringify({ payinDetails }) }, { goalId });

export const stopStandingInstruction = (goalId: string): Promise<unknown> =>
  baseService.remove({ url: "goals/{goalId}/standingInstruction" }, { goalId });

/** Only what is given changes. */
export const updateGoal = (goalId: string, change: Partial<Pick<Goal, "payoutDetails" | "contentId">>): Promise<unknown> =>
  baseService.update({ url: "goals/{goalId}", data: JSON.stringify(change) }, { goalId });
