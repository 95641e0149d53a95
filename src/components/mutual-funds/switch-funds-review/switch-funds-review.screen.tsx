/*
 * Sets up the shared order review for switches with their own texts.
 */
import { orderReview } from "../orders/order-review";
import { nls } from "../switch-funds-global/texts";

export default orderReview("switch", { header: nls.header, banner: nls.review, order: nls.order });
