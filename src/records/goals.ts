import type { Amount, Identifier } from "@/base-models/values";

export interface GoalProduct {
  productId: string;
  productName: string;
  /** Only the first entry counts. If there is none, a goal can have any amount. */
  goalAmountParameters: {
    currency: string;
    minAmount: { amount: number };
    /** Missing or 0 if there is no maximum. */
    maxAmount?: { amount: number | null };
    interestRate: { slabs: { amount: { amount: number }; interestSlabRateList: { term: { months: number }; rate: number }[] }[] };
  }[];
  goalTenureParameter: { minTenure: { years: number }; maxTenure: { years: number } };
  goalFacilityParameter: { isTopupAllowed: boolean; isPartialRedeemAllowed: boolean };
}

export const goalFrequencies = ["Monthly", "Weekly", "Quarterly"] as const;

export type GoalFrequency = (typeof goalFrequencies)[number];

/** An instruction for regular payments into a goal. */
export interface GoalInstruction {
  frequency: GoalFrequency;
  contributionAmount: Amount;
  debitAccount: Identifier;
  startDate: string;
  endDate: string;
}

export interface Goal {
  id: string;
  goalName: string;
  categoryName: string;
  subCategoryName: string | null;
  status: "ACTIVE" | "CLOSED";
  openingDate: string;
  targetAmount: Amount;
  /** The amount saved so far. If the bank doesn't return it, the goal's page calculates it. */
  currentAmount?: Amount;
  tenure: { year: number; month: number; date: string };
  payinDetails: GoalInstruction | null;
  payoutDetails: GoalPayout;
  contentId: { value: string } | null;
  /** The minimum amount that can be withdrawn without closing the goal. `productMax` is the maximum. */
  productMin: number | null;
  productMax: number | null;
  isTopupAllowed: boolean;
  isPartialRedeemAllowed: boolean;
  closingDate?: string;
  finalAmount?: Amount;
}

/** A goal, as returned in lists. */
export interface ListedGoal extends Pick<Goal, "id">, Partial<Omit<Goal, "id" | "tenure">> {
  tenure: Pick<Goal["tenure"], "date">;
}

export interface GoalTransaction {
  key?: { transactionReferenceNumber?: string };
  date: string;
  description: string;
  transactionType: "C" | "D" | (string & {});
  amount?: Amount;
}

export type GoalPayoutMode = "Self" | "Internal" | "Domestic";

/** The instruction for paying out a goal's money in the end. */
export interface GoalPayout {
  mode: GoalPayoutMode;
  selfAccountId?: Identifier;
  /** Another person's account number, as it was entered. */
  accountId?: string;
  branch?: string;
  accountName?: string;
  network?: string;
  bankCode?: string;
}

interface GoalCategoryEntry {
  categoryId: string;
  categoryCode: string;
  categoryName: string;
  /** The last day on which a goal can be set for it. */
  expiryDate: string;
}

export interface GoalSubCategory extends GoalCategoryEntry {
  parentCategory: string;
}

/** A category of goals, as returned in lists. */
export interface GoalCategory extends Omit<GoalCategoryEntry, "expiryDate"> {
  productId: string;
  productName: string;
  productType: string;
  /** ID of the category's picture. */
  contentId: { value: string } | null;
  status: string;
}

/** A category of goals with its subcategories. */
export interface WholeGoalCategory extends GoalCategoryEntry, Pick<GoalCategory, "productId" | "contentId"> {
  subCategories: GoalSubCategory[] | null;
}
