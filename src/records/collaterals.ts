import type { Amount } from "@/base-models/values";

/** A collateral that secures a company's credit. */
export interface Collateral {
  collateralCode: string;
  collateralType: string;
  collateralDescription: string;
  collateralValue: Amount;
  availableAmount: Amount;
  startDate: string;
  endDate: string;
  revaluationDate: string;
}

/** Collaterals that secure facilities together. */
export interface CollateralGroup {
  poolId: string;
  groupDescription: string;
  groupAmount: Amount;
  groupUtilizedAmount: Amount;
  groupBlockAmount: Amount;
  /** Missing in lists. */
  sharedCollateral?: { collateralDetails: Collateral }[];
}
