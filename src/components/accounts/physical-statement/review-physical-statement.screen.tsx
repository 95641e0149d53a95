import { statementReview } from "@/components/accounts/statement-request/statement-review";
import { nls } from "@/resources/nls/physical-statement";

export default statementReview(() => ({
  header: nls.accountActivity.statement,
  banner: `${nls.common.reviewHeader} ${nls.accountActivity.physicalStatementReview}`,
}));
