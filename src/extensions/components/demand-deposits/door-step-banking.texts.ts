/*
 * Holds the texts for door step banking and for the two insurance enrolment screens, on top of the
 * shared portal texts. As portals is spread first, a key declared here wins over the same key
 * there. That matters for common names such as directTaxcardHeading, which is the door step
 * banking heading in this bundle.
 */
import { portals } from "@/extensions/resources/nls/portals";
import { bundle } from "@/resources/bundle";

export const nls = bundle("door-step-banking", {
  ...portals,
  confirm: "Confirm",
  directTaxcardHeading: "Door Step Banking",
  clickToApply: "Door Step Banking with Integra",
  clickToTrack: "Door Step Banking with Ayati",
  rewardHeading: "Card Kudovant Points",
  clickRewardsApply: "Click here for Card Kudovant Points",
  atmLocatorHeading: "ATM/Branch Locator",
  applytoLocator: "Click here for ATM/Branch Locator",
  incomeTaxHeading: "Income Tax Payment",
  incomeTaxPayment: "Click here for Income Tax Payments Portal",
  otherTaxHeading: "Other Tax Payment",
  otherTaxPayment: "Click here for Other Tax Payments",
  jeevanJyotiYojana: "Enroll - Pradhan Mantri Jeevan Jyoti Bima Yojana (PMJJBY)",
  applyjeevanJyotiYojana: "Click here for Enroll - Pradhan Mantri Jeevan Jyoti Bima Yojana (PMJJBY)",
  applyPradhanMantriSurksha: "Click here for Enroll - Pradhan Mantri Suraksha Bima Yojana (PMSBY)",
  pradhanMantriSurksha: "Enroll - Pradhan Mantri Suraksha Bima Yojana (PMSBY)",
});
