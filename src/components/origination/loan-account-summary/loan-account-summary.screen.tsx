import { fetchLoanAccount, type RepaymentStage } from "@/records/applications";
import { step } from "../step";
import { RepaymentStages } from "./repayment-stages";

/** The repayment stages that the bank has calculated from the account's configuration. Nothing is entered here. */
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
