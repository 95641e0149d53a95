/*
 * Configures the shared payee review with the INTERNAL type, rows and messages.
 */
import { payeeReview } from "../payee-review";
import { nls } from "../payee-review.texts";
import { internalRows } from "../payee-rows";

export default payeeReview("INTERNAL", internalRows, nls.internalPayee);
