import { statementReview } from "@/components/accounts/statement-request/statement-review";
import { nls } from "@/extensions/resources/nls/statement-request";

export default statementReview(() => ({ header: nls.statementHistorical, banner: nls.reviewHeaderHistorical }));
