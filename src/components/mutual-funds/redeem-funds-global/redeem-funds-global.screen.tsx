/*
 * Joins the choice of a holding and the redemption details into one screen, with the cart and the
 * checkout shared between them.
 */
import { screen } from "@/framework/screen";
import { OrderTrain } from "../orders/order-train";
import { OrderDetails } from "./order-details";
import { SelectHolding } from "./select-holding";
import { nls } from "./texts";
import { redeemTrain } from "./view-model";

/**
 * `reads` names what both steps rely on; the list of holdings and the chosen holding are read by
 * the steps themselves.
 */
export default screen(
  redeemTrain,
  (vm) => (
    <OrderTrain
      cart={vm.cart}
      accounts={vm.accounts}
      texts={{ ...nls, fund: nls.fundDetails, details: nls.orderDetails }}
      most={vm.settings.value?.orders}
      fund={() => <SelectHolding vm={vm} />}
      details={() => <OrderDetails vm={vm} />}
      placed={!!vm.placed}
      onCheckout={() => vm.checkout(vm.cart.entries)}
    />
  ),
  { heading: nls.header, reads: ["accounts", "houses", "settings"] },
);
