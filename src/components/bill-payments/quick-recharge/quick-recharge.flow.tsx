/*
 * Sets up the quick payment form for recharges, where the customer can choose a plan and
 * `billerType` is fixed.
 */
import { quickPayment } from "../quick-payment";
import { nls } from "../quick-payments.texts";
import { nls as billers } from "../register-biller.texts";

export default quickPayment({
  transactionName: nls.heading.quickRecharge,
  banner: nls.messages.reviewQuickRechargeMsg,
  option: "quickRecharge",
  billerType: () => "QUICK_RECHARGE",
  amountLabel: billers.labels.rechargeAmount,
});
