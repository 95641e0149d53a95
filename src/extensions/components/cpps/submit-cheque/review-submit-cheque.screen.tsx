import type { Answer } from "@/framework/base-models/request";
import { Review } from "@/framework/elements/api/review";
import { reviewScreen } from "@/framework/elements/api/review-screen";
import { nls } from "@/resources/nls/submit-cheque";
import type { ChequeRecord, SubmittedCheque } from "../positive-pay";
import type { SubmitCheque } from "./view-model";

const { submitCheque: labels } = nls;

/** What the bank says of a cheque that it has just been told about. */
const outcome = ({ cheque }: { cheque?: ChequeRecord }) =>
  cheque && [
    { label: labels.urn, value: cheque.urn },
    { label: labels.statusCode, value: cheque.statusCode },
    { label: labels.statusDesc, value: cheque.statusDescription },
    { label: labels.errorCode, value: cheque.errorCode },
    { label: labels.errorDesc, value: cheque.errorDescription },
  ];

export default reviewScreen<SubmittedCheque, SubmitCheque>((cheque, flow) => (
  <Review
    transactionName={labels.transactionName}
    banner={labels.reviewMessageParty}
    submit={labels.confirm}
    rows={[
      { label: labels.accountNumber, value: cheque.accountId },
      { label: labels.amount, value: cheque.amount },
      { label: labels.chequeNumber, value: cheque.chequeNumber },
      { label: labels.payeeName, value: cheque.payeeName },
      { label: labels.chequeDate, value: cheque.chequeDate },
      { label: labels.micrCode, value: cheque.micrCode },
    ]}
    confirmation={(answer: Answer<{ cheque?: ChequeRecord }>) => ({ confirmScreenDetails: outcome(answer) })}
    onConfirm={flow?.confirm}
  />
));
