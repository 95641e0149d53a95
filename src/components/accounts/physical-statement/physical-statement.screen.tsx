/*
 * Sets up the form for a statement by post, which leads on to the review named
 * review-physical-statement.
 */
import { statementForm } from "../statement-request/statement-form";
import { nls } from "./texts";

const { accountActivity: texts } = nls;

export default statementForm({
  medium: "PHYSICAL",
  title: texts.Statement,
  note: texts.physicalStatementRequest,
  years: 5,
  review: "review-physical-statement",
});
