/*
 * Joins the fund choice and the details form into the purchase screen, with one view model behind
 * both steps and the checkout.
 */
import { screen } from "@/framework/screen";
import { OrderTrain } from "../orders/order-train";
import { OrderDetails } from "./order-details";
import { SelectFund } from "./select-fund";
import { nls } from "./texts";
import { purchaseTrain } from "./view-model";

/**
 * The readings named in `reads` don't depend on a fund; the scheme and its first days do, so the
 * details step reads those itself.
 */
export default screen(
  purchaseTrain,
  (vm) => (
    <OrderTrain
      cart={vm.cart}
      accounts={vm.accounts}
      texts={{ ...nls, fund: nls.selectFund, details: nls.orderDetails }}
      most={vm.settings.value?.orders}
      fund={() => <SelectFund vm={vm} />}
      details={() => <OrderDetails vm={vm} />}
      placed={!!vm.placed}
      onCheckout={() => vm.checkout(vm.cart.entries)}
    />
  ),
  { heading: nls.header, reads: ["accounts", "houses", "settings", "types"] },
);
