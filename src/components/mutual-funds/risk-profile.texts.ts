/*
 * Holds the texts that the account selection and the questionnaire share, registered as one bundle
 * under a common name.
 */
import { bundle } from "@/resources/bundle";

/**
 * The screens refer to the texts by key. `{noOfQuestions}` is filled in by `format`, so the
 * placeholder and the member that the questionnaire passes must keep the same name.
 */
export const nls = bundle("mutual-funds-risk-profile", {
  riskProfileTitle: "Risk Profile",
  kyrpButton: "Know your risk Profile",
  investAccountLabel1: "Please select the investment account to do the risk profiling",
  investAccountLabel2: "Investment Account",
  selectLabel: "Select",
  createText:
    "Risk profile is about knowing an investor's risk appetite. Somebody with a low risk appetite should ideally have in low risk asset allocation typically involving bonds/debt based instrument. Equity is part of the asset allocation to those investors who can take some risk in their portfolio.",
  createTextPara2:
    "Risk profiles do change as the personal financial circumstances of investor changes and hence risk profiling should be done periodically.",
  crpButton: "Calculate Risk Profile",
  questionnaireDetailsLabel1: "Your asset allocation and investment decisions are closely linked to your Risk Profile.",
  questionnaireDetailsLabel2: "Please answer the following {noOfQuestions} questions to determine your Risk Profile.",
  nextButton: "Next",
});
