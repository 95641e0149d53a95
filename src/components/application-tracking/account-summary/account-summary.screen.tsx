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
  /** An application has only one account. The bank also finds it by the application's ID. */
  account: reading(() => fetchLoanAccount({ submissionId, applicantId: applicationId })),
});

/** The repayment stages of a loan that the customer has applied for. Empty if the application has none. */
export default screen(
  accountSummary,
  ({ account }) => <Loaded reading={account}>{({ accountSummary = [] }) => <RepaymentStages stages={accountSummary} />}</Loaded>,
  { reads: "account" },
);
