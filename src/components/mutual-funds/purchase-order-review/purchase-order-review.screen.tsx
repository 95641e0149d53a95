/*
 * Builds the review screen for purchases from the shared order review.
 */
import { orderReview } from "../orders/order-review";
import { nls } from "../purchase-mutual-fund-train/texts";

export default orderReview("purchase", { header: nls.header, banner: nls.review, order: nls.order });
