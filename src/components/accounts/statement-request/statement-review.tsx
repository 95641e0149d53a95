import { Review } from "@/framework/elements/api/forms/review";
import { reviewScreen } from "@/framework/elements/api/forms/review-screen";
import type { Screen } from "@/framework/screen";
import type { StatementRequest } from "./model";
import { nls } from "./texts";

interface Texts {
  header: string;
  banner: string;
}

const { statementRequest: labels } = nls;

/** The review of a statement that is asked for. Its texts may depend on the kind of account that the request was opened for. */
export const statementReview = (texts: (ofSavings: boolean) => Texts): Screen =>
  reviewScreen<StatementRequest & { ofSavings?: boolean }>((data, send) => {
    const { header, banner } = texts(!!data.ofSavings);
    return (
      <Review
        transactionName={header}
        banner={banner}
        rows={[
          { label: labels.account, value: data.accountId },
          { label: labels.fromDate, value: data.fromDate },
          { label: labels.toDate, value: data.toDate },
        ]}
        confirmation={{ successMessage: nls.confirmationMsg, pending: true }} // it is still to be sent
        onConfirm={send}
      />
    );
  });
