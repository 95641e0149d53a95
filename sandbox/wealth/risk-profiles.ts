/*
 * Serves the risk categories and the questionnaire, works out a category from the answers, and
 * sets the risk profile of an account. Submitting answers only returns the category; a separate
 * request stores it.
 */
import { findOrRefuse } from "../server/records";
import { refuse } from "../server/refusal";
import { get, post, task } from "../server/resource";
import { listOf } from "../server/shape";
import { investmentAccountOf } from "./data/investment-accounts";
import { categoryFor, questions, riskCategories } from "./data/risk-profiles";

export default [
  get("riskProfileCategories", { riskProfileCategories: riskCategories }),
  get("riskProfileQuestionnaire", { riskProfileQuestions: questions }),
  post("riskProfileQuestionnaire/submissions", { answers: listOf({ questionId: "text", optionId: "text" }) }, ({ body: { answers } }) => {
    // Goes through the questions and not the answers, so the options come in the questionnaire's
    // order. Answers to unknown questions are ignored, and the first of several answers to a
    // question counts.
    const chosen = questions.map(({ questionId, answerOptions }) => {
      const { optionId } = answers.find((answer) => answer.questionId === questionId) ?? refuse("PERN_WM_0010", "Answer every question.");
      // Searches only this question's options, so an option of another question doesn't match.
      return findOrRefuse(answerOptions, optionId, "optionId").optionId;
    });
    return { riskProfileCategory: categoryFor(chosen) };
  }),
  task(
    "WM_N_URP",
    "Risk Profile",
    post("accounts/investmentAccounts/{accountId}/riskProfile", { riskProfileCode: "text" }, ({ user, accountId, body }) => {
      // The code is looked up before the account is changed, so only a known category gets stored.
      const { riskProfileCategory } = findOrRefuse(riskCategories, body.riskProfileCode, "riskProfileCategory");
      investmentAccountOf(user, accountId).riskProfile = riskProfileCategory;
    }),
    { approval: false },
  ),
];
