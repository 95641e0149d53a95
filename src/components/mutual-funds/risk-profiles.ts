import { format } from "@/base-models/formatters";
import type { Answer } from "@/base-models/request";
import { baseService, fetchOnlyList } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import type { Transaction } from "@/framework/elements/api/confirm-screen/conclude";
import type { Confirmation, FollowUp } from "@/framework/elements/api/confirm-screen/confirmation";
import { fetchRiskCategories } from "@/records/mutual-funds";
import { nls } from "./mutual-funds.texts";

/** The account whose profile is asked for. */
export interface ProfiledAccount extends Identifier {
  name: string;
  pattern: string;
}

export interface RiskQuestion {
  questionId: string;
  question: string;
  answerOptions: { optionId: string; answer: string }[];
}

export const getRiskProfileQuestionnaire = (): Promise<readonly RiskQuestion[]> => fetchOnlyList({ url: "riskProfileQuestionnaire" });

/** The bank works out the category, and keeps nothing. It is the one of its categories that the answer names, by whatever member. */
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

/** What each category means, in the bank's words. */
export const getStaticResponse = (): Promise<Record<string, string>> => baseService.fetchJSON({ url: "mutualFunds/riskProfile" });

const { mutualFunds: actions } = nls;
const opens = (label: string, screen: string, title?: string): FollowUp => ({
  label,
  title,
  onClick: ({ dashboard }) => dashboard.loadNamed(screen),
});

const followUps: Confirmation["actions"] = [
  opens(actions.purchaseAnotherFund, "purchase-mutual-fund-train", actions.purchaseTitle),
  opens(actions.switchFund, "switch-funds-global", actions.switchTitle),
  opens(actions.redeemFund, "redeem-funds-global", actions.redeemTitle),
  opens(actions.changeRiskProfile, "risk-profile-account-selection"),
  { label: actions.wealthDashboard, title: actions.dashboardTitle, onClick: ({ dashboard }) => dashboard.switchModule("mutual-funds") },
];

/** How the confirm screen ends the saving of a profile. */
export const savedProfile = (riskprofile: string): Transaction<Answer> => ({
  transactionName: nls.riskProfileTitle,
  messages: format(nls.reviewText, { riskprofile }),
  confirmation: { actions: followUps },
});
