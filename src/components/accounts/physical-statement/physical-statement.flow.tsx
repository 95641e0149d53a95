import { statementFlow } from "../statement-request/statement-flow";
import { nls } from "./texts";

const { accountActivity: texts } = nls;

export default statementFlow({
  medium: "PHYSICAL",
  title: texts.Statement,
  note: texts.physicalStatementRequest,
  years: 5,
  header: texts.statement,
  banner: `${nls.common.reviewHeader} ${texts.physicalStatementReview}`,
});
