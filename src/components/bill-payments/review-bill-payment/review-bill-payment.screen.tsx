/*
 * Offers the review of the bill payment flow as a screen.
 */
import payBill from "../pay-bill/pay-bill.flow";

export default payBill.review;
