import { format } from "@/base-models/formatters";
import type { Answer } from "@/base-models/request";
import { baseService, fetchOnlyList } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import type { Transaction } from "@/framework/elements/api/confirm-screen/confirm-params";
import type { Confirmation } from "@/framework/elements/api/confirm-screen/confirmation";
import { fetchRiskCategories } from "@/records/mutual-funds";
import { nls } from "./mutual-funds.texts";

/** The account whose risk profile is to be found. */
export interface ProfiledAccount extends Identifier {
  name: string;
  pattern: string;
}

interface RiskQuestion {
  questionId: string;
  question: string;
  answerOptions: { optionId: string; answer: string }[];
}

/** The IDs of the chosen options, by the ID of the question. */
export type RiskAnswers = Record<string, string>;

export const fetchRiskProfileQuestionnaire = (): Promise<readonly RiskQuestion[]> =>
  fetchOnlyList({ url: "riskProfileQuestionnaire", lists: ["answerOptions"] });

/** Calculates the risk category from the answers, without saving it. The response may contain the category's name in any member. */
export async function calculateRiskProfiles(answers: { questionId: string; optionId: string }[]): Promise<string | undefined> {
  const answer: object = await baseService.add({ url: "riskProfileQuestionnaire/submissions", body: { answers }, repeatable: true });
  const text = JSON.stringify(answer);
  return (await fetchRiskCategories()).find(({ riskProfileCategory }) => text.includes(JSON.stringify(riskProfileCategory)))
    ?.riskProfileCategory;
}

export const confirmRiskProfile = (investmentAccountId: string, riskProfileCode: string): Promise<Answer> =>
  baseService.add(
    { url: "accounts/investmentAccounts/{investmentAccountId}/riskProfile", body: { riskProfileCode } },
    { investmentAccountId },
  );

/** Reads the bank's description of each category. */
export const fetchMeanings = (): Promise<Record<string, string>> => baseService.fetchJSON({ url: "mutualFunds/riskProfile" });

const { mutualFunds: actions } = nls;

const followUps: Confirmation["actions"] = [
  { label: actions.purchaseAnotherFund, opens: "purchase-mutual-fund-train", title: actions.purchaseTitle },
  { label: actions.switchFund, opens: "switch-funds-global", title: actions.switchTitle },
  { label: actions.redeemFund, opens: "redeem-funds-global", title: actions.redeemTitle },
  { label: actions.changeRiskProfile, opens: "risk-profile-account-selection" },
  { label: actions.wealthDashboard, title: actions.dashboardTitle, enters: "mutual-funds" },
];

/** Returns the texts and next steps of the confirm screen after a profile was saved. */
export const savedProfile = (riskprofile: string): Transaction<Answer> => ({
  transactionName: nls.riskProfileTitle,
  messages: format(nls.reviewText, { riskprofile }),
  confirmation: { actions: followUps },
});
