/*
 * Sets up the quick payment form for one-off bills, which are sent with the biller's own type.
 */
import { quickPayment } from "../quick-payment";
import { nls } from "../quick-payments.texts";

export default quickPayment({
  transactionName: nls.labels.quickBillPay,
  banner: nls.messages.reviewQuickPaymentMsg,
  option: "quickBillPayment",
  beforeCountry: nls.labels.beforeCountry,
  billerType: ({ type }) => type,
});
