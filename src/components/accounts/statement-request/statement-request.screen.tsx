/*
 * Sets up the form for an electronic statement of at most 1 year.
 */
import { statementForm } from "./statement-form";
import { nls } from "./texts";

export default statementForm({ medium: "ELECTRONIC", title: nls.statementRequest.title, years: 1, review: "review-statement-request" });
