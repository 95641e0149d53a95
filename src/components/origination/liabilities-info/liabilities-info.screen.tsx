import { financialStep } from "../finances";
import { nls } from "./texts";

/** An applicant's liabilities. */
export default financialStep(
  {
    group: "LIABILITY",
    list: "liabilities",
    names: { sent: "liabilityDetails", answered: "liabilityDetails" },
    types: { url: "financialLiabilityTypes", name: "financialLiabilityType" },
    amounts: [
      { member: "original", label: nls.liabilityValue },
      { member: "outstanding", label: nls.outstandingValue, above: nls.messages.liabilityValue },
    ],
    frequency: { member: "repaymentFrequency", label: nls.repaymentFrequency, missing: nls.messages.repaymentFrequency, usual: "" },
    share: {
      member: "ownershipPercentage",
      label: nls.ownership,
      missing: nls.messages.ownershipLiability,
      above: nls.messages.ownershipMinError,
      below: nls.messages.ownershipMaxError,
    },
    texts: {
      all: nls.allLiabilities,
      primary: nls.primaryLiability,
      additional: nls.additionalLiability,
      add: nls.addLiability,
      another: nls.addAnotherLiability,
      hints: nls.hints,
      none: nls.noLiabilities,
      theirs: nls.coAppFillDetails,
      limit: nls.limitExceeded,
      type: nls.liabilityType,
      missingType: nls.messages.liablilityType,
      help: nls.liabilityInfoDisclaimer1,
      submit: nls.submitLiabilities,
    },
  },
  { foreign: true },
);
