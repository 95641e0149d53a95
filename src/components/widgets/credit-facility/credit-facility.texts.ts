/*
 * Texts shared by the widgets for credit facilities and collateral: headings, labels of amounts
 * and columns, and the names of four utilisation ranges. The limits in those names have to agree
 * with the bands of the allocation screen, and progressValue takes a percentage as {number}.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("credit-facility", {
  creditFacilityHeading: "Credit Facility",
  collateralHeading: "Collateral",
  sanctionedAmount: "Sanctioned Amount",
  utilizedAmount: "Utilized Amount",
  availableAmount: "Available Amount",
  collateralAmount: "Collateral Amount",
  progressValue: "{number} % Utilized",
  viewDetails: "View Details",
  facilityAllocation: "Facility Allocation",
  facilityCurrency: "Facility Currency",
  eqLocalCurrency: "*Equivalent Local Currency",
  range1: "Below 25%",
  range2: "25% - 50%",
  range3: "50% - 75%",
  range4: "Above 75%",
  utilizedStatus: "Utilized Status",
  facilityName: "Facility Name",
  FacilityId: "Facility Id",
  ExpiryDate: "Expiry Date",
});
