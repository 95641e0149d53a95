/*
 * Holds the sample assets that secure the company's credit, and the pools that group them. A pool
 * refers to its assets by code, and credit lines refer to pools by `poolId`, so renaming either
 * means changing both ends.
 */
import type { Amount } from "@/base-models/values";
import type { Collateral as AppCollateral, CollateralGroup } from "@/records/collaterals";
import { inr } from "../../data/amounts";
import { day, months } from "../../data/dates";
import { parties } from "../../data/parties";
import { stored } from "../../server/state";

/** An asset that secures a company's credit. */
export interface Collateral extends AppCollateral {
  /**
   * A plain string, unlike the party ID of a credit line, which wraps it in `value`.
   */
  partyId: string;
  /** Details of the asset itself, which depend on its type. */
  details: Record<string, string | number | Amount>;
}

export interface CollateralPool extends CollateralGroup {
  partyId: string;
  /** The codes of its collaterals. */
  shares: string[];
}

/**
 * These codes are the ones that `collateralType` uses in the samples below.
 */
export const collateralTypes = [
  { collateralTypeCode: "PLM", collateralTypeDescription: "Plant and Machinery" },
  { collateralTypeCode: "VEH", collateralTypeDescription: "Vehicle" },
  { collateralTypeCode: "SEC", collateralTypeDescription: "Marketable Securities" },
  { collateralTypeCode: "PRO", collateralTypeDescription: "Property" },
];

/**
 * The available amount is given separately from the value, as part of an asset can be taken
 * already: the bonds are worth 1,200,000, of which 700,000 are available.
 */
const collateral = (
  collateralCode: string,
  collateralType: string,
  collateralDescription: string,
  value: number,
  available: number,
  details: Collateral["details"],
): Collateral => ({
  partyId: parties.company.id.value,
  collateralCode,
  collateralType,
  collateralDescription,
  collateralValue: inr(value),
  availableAmount: inr(available),
  startDate: months(-12),
  endDate: months(48),
  revaluationDate: months(5),
  details,
});

/**
 * The keys of the details must differ from the collateral's own fields. The facility routes spread
 * both into one object, where the details would win.
 */
export const collaterals = stored((): Collateral[] => [
  collateral("COLVEH0007", "VEH", "Delivery trucks", 1_800_000, 1_800_000, {
    vehicleType: "Truck",
    registrationNumber: "TN37AB1234",
    owner: "Sample Textiles Ltd",
    resaleValue: inr(1_500_000),
  }),
  collateral("COLSEC0011", "SEC", "Government bonds", 1_200_000, 700_000, {
    securityType: "Bond",
    numberOfUnits: 1200,
    lastRevaluationPrice: inr(1_000),
  }),
  collateral("COLPRO0002", "PRO", "Spinning mill, Coimbatore", 9_000_000, 3_000_000, {
    propertyType: "Factory",
    address: "Plot 22, Industrial Estate, Coimbatore",
    marketValue: inr(9_600_000),
    valuationDate: day(-200),
  }),
  collateral("COLPLM0004", "PLM", "Ring frames", 3_000_000, 1_000_000, {
    machineDetail: "Ring frame, 1,200 spindles",
    manufacturer: "Kovai Machine Works",
    manufacturedYear: 2019,
    machineryCondition: "Good",
  }),
]);

/**
 * The totals are written by hand and have to fit the shares: 9,000,000 and 3,000,000 make
 * 12,000,000. Less 7,500,000 used and 500,000 blocked, 4,000,000 remain, which is what the two
 * assets have available together.
 */
export const pools = stored((): CollateralPool[] => [
  {
    partyId: parties.company.id.value,
    poolId: "POOL01",
    groupDescription: "Mill and machinery",
    groupAmount: inr(12_000_000),
    groupUtilizedAmount: inr(7_500_000),
    groupBlockAmount: inr(500_000),
    shares: ["COLPRO0002", "COLPLM0004"],
  },
]);
