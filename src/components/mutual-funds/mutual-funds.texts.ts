/*
 * Holds the wording about a customer's risk profile, from choosing or assessing it to the
 * recommended allocation, along with links to other fund pages.
 */
import { bundle } from "@/resources/bundle";

/**
 * `{riskprofile}` and `{investor}` are places to be filled in, and whoever formats these texts
 * must pass values under exactly these names, the first without a capital. Renaming one here means
 * renaming it there as well.
 */
export const nls = bundle("mutual-funds", {
  riskProfileTitle: "Risk Profile",
  line1: "Investment Account",
  line2: "Your Risk Profile is :",
  line3: "Recommended Allocation as per your Risk Profile",
  button1: "Agree",
  button2: "Disagree",
  createText1: "Fund allocator distributes the money you want to invest in a portfolio that is recommended for your risk profile.",
  createText2: "These mutual fund portfolios have been arrived at after analyzing their performance and reaction market volatility.",
  modalWindowHeader: "Select",
  ok: "Ok",
  popUpOption1: "Choose your risk profile type",
  popUpOption2: "Take the assessment again",
  save: "Save",
  validatorMessage: "You must select a Risk Profile",
  reviewText: "Your risk profile {riskprofile} has been successfully saved for chosen account.",
  selectRiskProfile: "Select your risk profile",
  assetAllocation: "Asset Allocation",
  investor: "As a {investor} investor you are",
  mutualFunds: {
    purchaseAnotherFund: "Purchase Fund",
    switchFund: "Switch Another Fund",
    redeemFund: "Redeem Fund",
    changeRiskProfile: "Change Risk Profile",
    wealthDashboard: "Wealth Overview",
  },
});
