/*
 * Configures the shared payee review with the DOMESTIC type, rows and messages.
 */
import { payeeReview } from "../payee-review";
import { nls } from "../payee-review.texts";
import { domesticRows } from "../payee-rows";

export default payeeReview("DOMESTIC", domesticRows, nls.domesticPayee);
