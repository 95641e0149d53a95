/*
 * Words the review by the kind of account: savings get the historical texts, others the plain
 * ones.
 */
import { statementReview } from "@/components/accounts/statement-request/statement-review";
import { nls } from "../statement-request.texts";

export default statementReview((ofSavings) =>
  ofSavings
    ? { header: nls.statementHistorical, banner: nls.reviewHeaderHistorical }
    : { header: nls.statementPhysical, banner: nls.reviewHeaderPhysical },
);
