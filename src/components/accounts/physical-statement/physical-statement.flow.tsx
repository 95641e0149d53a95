/*
 * Sets up the flow for a statement by post, for a period of at most 5 years.
 */
import { statementFlow } from "../statement-request/statement-flow";
import { nls } from "./texts";

const { accountActivity: texts } = nls;

export default statementFlow({
  medium: "PHYSICAL",
  heading: texts.Statement,
  note: texts.physicalStatementRequest,
  years: 5,
  transactionName: texts.statement,
  banner: `${nls.common.reviewHeader} ${texts.physicalStatementReview}`,
});
