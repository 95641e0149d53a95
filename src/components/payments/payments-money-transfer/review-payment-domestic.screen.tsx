/*
 * Fixes the shared review to domestic transfers, for its calls and texts.
 */
import { reviewPayment } from "./review-payment";

export default reviewPayment("domestic");
