import type { RiskCategory } from "@/records/mutual-funds";

const category = (priority: number, riskProfileCategory: string, shares: Record<string, number>): RiskCategory => ({
  riskProfileCategory,
  priority,
  riskProfileAllocations: Object.entries(shares).map(([subCategory, allocationPercentage]) => ({ subCategory, allocationPercentage })),
});

/** The recommended investments for each risk profile. Like a bank, the sandbox returns the profiles in no particular order. */
export const riskCategories: RiskCategory[] = [
  category(3, "Balanced", { Liquid: 10, "Corporate Bond": 40, "Large Cap": 35, "Mid Cap": 15 }),
  category(1, "Cautious", { Liquid: 60, "Corporate Bond": 40 }),
  category(5, "Aggressive", { "Large Cap": 40, "Mid Cap": 35, "Global Equity": 25 }),
  category(2, "Conservative", { Liquid: 30, "Corporate Bond": 50, "Large Cap": 20 }),
  category(4, "Growth", { "Corporate Bond": 20, "Large Cap": 50, "Mid Cap": 30 }),
];

/** Questions with their answers, from the most cautious one to the boldest. */
const questionnaire: [question: string, answers: [string, string, string, string, string]][] = [
  ["When will you need the money that you invest?", ["Within a year", "In 1 to 3 years", "In 3 to 5 years", "In 5 to 10 years", "Later"]],
  [
    "What would you do if your investments lost a fifth of their value?",
    ["Sell all of them", "Sell some of them", "Wait", "Wait for years if need be", "Buy more"],
  ],
  ["How much of your savings do you invest?", ["Nearly all", "More than half", "About half", "About a quarter", "Less than a tenth"]],
  ["How long have you invested in funds or shares?", ["Never", "Less than a year", "1 to 3 years", "3 to 10 years", "Longer"]],
];

export const questions = questionnaire.map(([question, answers], at) => ({
  questionId: `Q${at + 1}`,
  question,
  answerOptions: answers.map((answer, boldness) => ({ optionId: `Q${at + 1}A${boldness + 1}`, answer })),
}));

/** The risk profile for the answers. Each answer counts from 1 to 5, and their average is the profile's priority. */
export function categoryFor(optionIds: readonly string[]): string {
  const boldness = optionIds.map((id) => Number(id.slice(-1)));
  const priority = Math.round(boldness.reduce((sum, one) => sum + one, 0) / boldness.length);
  return riskCategories.find((one) => one.priority === priority)!.riskProfileCategory;
}
