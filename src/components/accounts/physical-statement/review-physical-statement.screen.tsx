/*
 * Joins the common introduction and the request to confirm the period into the banner of the
 * review.
 */
import { statementReview } from "../statement-request/statement-review";
import { nls } from "./texts";

export default statementReview(() => ({
  header: nls.accountActivity.statement,
  banner: `${nls.common.reviewHeader} ${nls.accountActivity.physicalStatementReview}`,
}));
