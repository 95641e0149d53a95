/*
 * Shows the two fields of an initial purchase, bound directly to the order. The account chosen in
 * the second field is passed to the amount field. An order placed before preselects the account
 * that paid for it; otherwise the choice is left to "first".
 */
import { observer } from "mobx-react-lite";
import type { Amount } from "@/base-models/values";
import { PaymentAmountInput } from "@/components/payments/payment-amount-input";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { field } from "@/framework/elements/api/fields/field";
import { nls as shared } from "../orders/order.texts";
import { nls } from "./texts";
import type { SwitchViewModel } from "./view-model";

interface Props {
  order: SwitchViewModel["cart"]["order"];
  /**
   * Both callers pass the minimum amount of the scheme that's sold, which also sets the currency
   * of the purchase.
   */
  least: Amount;
}

/** Fields for buying a scheme that is later sold in parts: the amount, and the account that pays. */
export const PurchaseFields = observer(({ order, least }: Props) => (
  <>
    <PaymentAmountInput
      label={nls.purchaseAmount}
      required
      from={order.payFrom}
      later
      currency={least.currency}
      min={least.amount}
      {...field(order, "purchaseAmount")}
    />
    <AccountInput
      label={shared.payFrom}
      taskCode="WM_F_SWT"
      required
      preselected={order.paidFrom ?? "first"}
      {...field(order, "payFrom")}
    />
  </>
));
