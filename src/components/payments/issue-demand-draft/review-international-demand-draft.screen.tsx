/*
 * Builds the review screen of an international draft with `reviewPayment`.
 */
import { reviewPayment } from "../payments-money-transfer/review-payment";

export default reviewPayment("internationalDraft");
