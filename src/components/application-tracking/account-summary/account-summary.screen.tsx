import { reading } from "@/base-models/calls/reading";
import { RepaymentStages } from "@/components/origination/loan-account-summary/repayment-stages";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { type ComponentParams, screen } from "@/framework/screen";
import { fetchLoanAccount } from "@/records/applications";

interface Params {
  submissionId: string;
  applicationId: string;
}

const accountSummary = ({ params: { submissionId, applicationId } }: ComponentParams<Params>) => ({
  /** One application has one account: the bank finds it by the application's number, too. */
  account: reading(() => fetchLoanAccount({ submissionId, applicantId: applicationId })),
});

/** How a loan that was applied for will be repaid; nothing for applications that have no such stages. */
export default screen(
  accountSummary,
  ({ account }) => <Loaded reading={account}>{({ accountSummary = [] }) => <RepaymentStages stages={accountSummary} />}</Loaded>,
  { reads: "account" },
);
