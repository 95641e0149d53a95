/*
 * Fixes the shared review to international transfers, for its calls and texts.
 */
import { reviewPayment } from "./review-payment";

export default reviewPayment("international");
