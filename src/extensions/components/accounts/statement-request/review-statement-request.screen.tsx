/*
 * Uses the historical wording for every account, so the callback ignores its argument.
 */
import { statementReview } from "@/components/accounts/statement-request/statement-review";
import { nls } from "../statement-request.texts";

export default statementReview(() => ({ header: nls.statementHistorical, banner: nls.reviewHeaderHistorical }));
