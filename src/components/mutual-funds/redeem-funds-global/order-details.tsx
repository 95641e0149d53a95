/*
 * Shows the details form for selling units of one holding and passes the result to the view
 * model's submit. The holding and its scheme are read together, and the form waits for both. The
 * chosen kind of redemption decides whether units or an amount are asked for and whether the
 * timing describes a plan. Limits come from the units still available and the scheme's price,
 * unless the folio's figures are untold.
 */
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { rounded } from "@/base-models/money";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { optionsOf } from "@/framework/elements/api/display/options";
import { Rows } from "@/framework/elements/api/display/rows";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { amountLimits } from "../orders/amounts";
import { OrderForm } from "../orders/order-train";
import { instalmentsIn, noTime, TimingFields } from "../orders/timing";
import { UnitsField } from "../orders/units";
import { SchemeDetailsBar } from "../scheme-details-bar";
import { nls } from "./texts";
import type { RedeemViewModel } from "./view-model";

/**
 * An order placed before can't be turned from a single redemption into a plan or back: the kinds
 * on offer are limited to those on the same side of "SWP". Within that side the kind can still
 * change.
 */
export const OrderDetails = observer(({ vm }: { vm: RedeemViewModel }) => {
  const { cart, placed, held } = vm;
  const { order } = cart;
  // With `folioUntold` set, the form hides the units held, their value and the balance, and
  // doesn't offer "AUN".
  const { investmentAccount, holdingId, folioUntold, redeemType } = order;
  useEffect(() => {
    // Empties the reading before the next one, so that the form can't show one holding's units and
    // limits for another.
    held.clear();
    held.read(investmentAccount, holdingId);
  }, [held, investmentAccount, holdingId]);
  // A plan asks for an amount, just as "AMT" does, but with its own label and with the timing
  // fields of a plan.
  const inParts = redeemType === "SWP";
  return (
    <Loaded reading={held} needed>
      {(found) => {
        const { holding, scheme } = found;
        const { minimumUnits, minimumAmount, nav } = scheme;
        // Worked out by the view model for this account and holding, and used for the balance
        // shown, the limit on units and the highest amount.
        const availableUnits = vm.availableUnits(investmentAccount, holding);
        // The highest amount is the value of the available units at the current price: 100 units
        // at 12.50 allow 1,250. It is rounded for the currency, like an amount that can be
        // entered. If the folio is untold there is no upper limit, and no estimate of how many
        // instalments the holding lasts.
        const most = folioUntold ? undefined : rounded(availableUnits * nav.amount, nav.currency);
        // Units, amount and timing mean something different for each kind, so a change of kind
        // discards all three. Otherwise a value from a field that is now hidden would remain in
        // the order.
        const kindChanged = () => Object.assign(order, { ...noTime(), amount: null, units: null });
        return (
          <OrderForm
            cart={cart}
            order={order}
            schemes={scheme.schemeCode}
            placed={!!placed}
            most={vm.settings.value?.orders}
            another={nls.another}
            onSubmit={(andAnother) => vm.submit(found, andAnother)}
          >
            <SchemeDetailsBar scheme={scheme} fundHouse={vm.houseName(holding.fundHouseCode)} more={!placed} />
            <FormSection heading={nls.order}>
              <RadioField
                label={nls.redeemBy}
                options={optionsOf(nls.kinds).filter(
                  ({ value }) => (!placed || (value === "SWP") === inParts) && !(folioUntold && value === "AUN"),
                )}
                {...field(order, "redeemType", kindChanged)}
              />
              <Rows
                rows={[
                  !folioUntold && { label: nls.unitsHeld, value: holding.investmentSummary.currentUnits },
                  !folioUntold && { label: nls.value, value: holding.investmentSummary.marketValue },
                  !folioUntold && { label: nls.balanceUnits, value: availableUnits },
                  { label: nls.minimumUnits, value: minimumUnits },
                ]}
              />
              {(redeemType === "UN" || redeemType === "AUN") && (
                <UnitsField order={order} limits={{ minimumUnits, availableUnits }} all={redeemType === "AUN"} texts={nls} />
              )}
              {(redeemType === "AMT" || inParts) && (
                <AmountInput
                  label={inParts ? nls.planAmount : nls.amount}
                  required
                  currency={nav.currency}
                  help={amountLimits(minimumAmount, most, nav.currency)}
                  min={minimumAmount.amount}
                  max={most}
                  {...field(order, "amount")}
                />
              )}
            </FormSection>
            <FormSection>
              <TimingFields
                order={order}
                scheme={scheme}
                inParts={inParts}
                daysAhead={vm.settings.value?.daysAhead}
                count={nls.redemptions}
                countMissing={nls.redemptionsMissing}
                lasts={most === undefined ? undefined : instalmentsIn(most, order.amount)}
                placed={placed?.order}
              />
            </FormSection>
          </OrderForm>
        );
      }}
    </Loaded>
  );
});
