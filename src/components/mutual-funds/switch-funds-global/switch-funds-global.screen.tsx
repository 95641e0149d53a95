/*
 * Joins the switch view model to the shared order train: SwitchOut is rendered for the fund step
 * and SwitchIn for the details step, both working on the same cart, whose entries go to checkout
 * together.
 */
import { screen } from "@/framework/screen";
import { OrderTrain } from "../orders/order-train";
import { SwitchIn } from "./switch-in";
import { SwitchOut } from "./switch-out";
import { nls } from "./texts";
import { switchTrain } from "./view-model";

export default screen(
  switchTrain,
  (vm) => (
    <OrderTrain
      cart={vm.cart}
      accounts={vm.accounts}
      texts={{ ...nls, fund: nls.fundDetails, details: nls.orderDetails }}
      most={vm.settings.value?.orders}
      fund={() => <SwitchOut vm={vm} />}
      details={() => <SwitchIn vm={vm} />}
      placed={!!vm.placed}
      onCheckout={() => vm.checkout(vm.cart.entries)}
    />
  ),
  { heading: nls.header, reads: ["accounts", "houses", "settings"] },
);
