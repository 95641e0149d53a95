import type { Amount, Identifier } from "@/base-models/values";

export interface GoalProduct {
  productId: string;
  productName: string;
  /** The first counts. Without one, any amount may be a goal's. */
  goalAmountParameters: {
    currency: string;
    minAmount: { amount: number };
    /** Nothing, or 0, where there is no maximum. */
    maxAmount?: { amount: number | null };
    interestRate: { slabs: { amount: { amount: number }; interestSlabRateList: { term: { months: number }; rate: number }[] }[] };
  }[];
  goalTenureParameter: { minTenure: { years: number }; maxTenure: { years: number } };
  goalFacilityParameter: { isTopupAllowed: boolean; isPartialRedeemAllowed: boolean };
}

export const goalFrequencies = ["Monthly", "Weekly", "Quarterly"] as const;

export type GoalFrequency = (typeof goalFrequencies)[number];

/** What feeds a goal by itself. */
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
  /** What is there. The page of a goal reckons it where the bank doesn't say. */
  currentAmount?: Amount;
  tenure: { year: number; month: number; date: string };
  payinDetails: GoalInstruction | null;
  payoutDetails: GoalPayout;
  contentId: { value: string } | null;
  /** The least and the most that can be taken out of a goal that goes on. */
  productMin: number | null;
  productMax: number | null;
  isTopupAllowed: boolean;
  isPartialRedeemAllowed: boolean;
  closingDate?: string;
  finalAmount?: Amount;
}

/** A goal as lists tell of it. */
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

/** Where a goal's money goes in the end, as the bank keeps it. */
export interface GoalPayout {
  mode: GoalPayoutMode;
  selfAccountId?: Identifier;
  /** Somebody else's number, as it was typed. */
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

/** A category as lists tell of it. */
export interface GoalCategory extends Omit<GoalCategoryEntry, "expiryDate"> {
  productId: string;
  productName: string;
  productType: string;
  /** The picture's. */
  contentId: { value: string } | null;
  status: string;
}

/** A category with its parts. */
export interface WholeGoalCategory extends GoalCategoryEntry, Pick<GoalCategory, "productId" | "contentId"> {
  subCategories: GoalSubCategory[] | null;
}
