import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { Goal, GoalFrequency, GoalInstruction, GoalProduct, GoalTransaction } from "@/records/goals";
import type { Amount, Identifier } from "@/records/values";

interface CategoryEntry {
  categoryId: string;
  categoryCode: string;
  categoryName: string;
  expiryDate: string;
}

export interface SubCategory extends CategoryEntry {
  parentCategory: string;
}

export interface GoalCategory extends CategoryEntry {
  productId: string;
  productName: string;
  productType: string;
  /** The picture's. */
  contentId: { value: string } | null;
  status: string;
  subCategories: SubCategory[] | null;
}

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

export async function fetchCategories(): Promise<readonly GoalCategory[]> {
  const { goalCategories = [] }: { goalCategories?: GoalCategory[] } = await baseService.fetch({ url: "goals/categories?status=ACT" });
  return goalCategories;
}

export async function fetchProducts(): Promise<readonly GoalProduct[]> {
  const { goalProductDTOList = [] }: { goalProductDTOList?: GoalProduct[] } = await baseService.fetch({ url: "goals/products" });
  return goalProductDTOList;
}

export async function fetchProduct(productId: string): Promise<GoalProduct> {
  const { goalProductDTO }: { goalProductDTO: GoalProduct } = await baseService.fetch({ url: "goals/products/{productId}" }, { productId });
  return goalProductDTO;
}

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

export async function fetchGoals(status: Goal["status"]): Promise<readonly Goal[]> {
  const { goalDTO = [] }: { goalDTO?: Goal[] } = await baseService.fetch({ url: "goals", query: { status } });
  return goalDTO;
}

export const createGoal = (goal: object): Promise<Answer<{ goalDTO: Goal }>> =>
  baseService.add({ url: "goals", data: JSON.stringify(goal) });

export async function fetchGoal(goalId: string): Promise<Goal> {
  const { goalDTO }: { goalDTO: Goal } = await baseService.fetch({ url: "goals/{goalId}" }, { goalId });
  return goalDTO;
}

export async function fetchTransactions(goalId: string): Promise<readonly GoalTransaction[]> {
  const { items = [] }: { items?: GoalTransaction[] } = await baseService.fetch({ url: "goals/{goalId}/transactions" }, { goalId });
  return items;
}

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
