import { fetchLoanAccount, type RepaymentStage } from "@/records/applications";
import { step } from "../step";
import { RepaymentStages } from "./repayment-stages";

/** What the bank has made of the account's configuration. It is only looked at. */
export default step({
  resetOn: ({ application: { offer, loanAccount } }) => [offer?.offerId, loanAccount?.accountSummary],
  initialValues: () => ({ stages: [] as RepaymentStage[] }),
  read: async (about) => ({ stages: (await fetchLoanAccount(about)).accountSummary ?? [] }),
  isProposal: true,
  isComplete: () => false,
  optional: true,
  fields: ({ stages }) => <RepaymentStages stages={stages} />,
  rows: () => [],
});
