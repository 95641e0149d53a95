/*
 * Sets up the review of an electronic statement with the general request texts.
 */
import { statementReview } from "./statement-review";
import { nls } from "./texts";

export default statementReview(() => ({ header: nls.header, banner: nls.reviewHeader }));
