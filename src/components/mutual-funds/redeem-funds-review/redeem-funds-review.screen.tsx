/*
 * Reviews redemptions with the shared order review and redemption texts.
 */
import { orderReview } from "../orders/order-review";
import { nls } from "../redeem-funds-global/texts";

export default orderReview("redeem", { header: nls.header, banner: nls.review, order: nls.order });
