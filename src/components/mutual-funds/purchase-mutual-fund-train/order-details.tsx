/*
 * Shows the details form for the fund being bought and hands a completed order to the view model's
 * submit. Choosing a scheme code starts two reads, one for the scheme and one for its first
 * instalment days. The whole form waits for the scheme, whose currency and minimum the amount
 * field needs, while just the timing fields wait for the days. The fields write straight into the
 * cart's order, so the form keeps no copy of its own.
 */
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { PaymentAmountInput } from "@/components/payments/payment-amount-input";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { optionsOf } from "@/framework/elements/api/display/options";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { InvestmentAccountField } from "../orders/account-field";
import { amountLimits } from "../orders/amounts";
import { FolioField } from "../orders/folio-field";
import { nls as shared } from "../orders/order.texts";
import { OrderForm } from "../orders/order-train";
import { TimingFields } from "../orders/timing";
import { SchemeDetailsBar } from "../scheme-details-bar";
import { nls } from "./texts";
import { isInParts, type PurchaseViewModel } from "./view-model";

/**
 * An order that was placed before locks the investment account and the folio. Choosing another
 * investment account empties the folio number, because the folios on offer depend on the account
 * and the fund house.
 */
export const OrderDetails = observer(({ vm }: { vm: PurchaseViewModel }) => {
  const { cart, placed, accounts, settings } = vm;
  const { order } = cart;
  // Taken out as a plain string, so that the effect below runs again for another scheme but not
  // for edits to other fields of the order.
  const { schemeCode } = order;
  useEffect(() => {
    // Clearing comes before reading, so that the minimum and currency of the previous scheme can't
    // be applied to the new one while its details are on their way.
    vm.scheme.clear();
    vm.scheme.read(schemeCode);
    vm.firstDays.clear();
    vm.firstDays.read(schemeCode);
  }, [vm, schemeCode]);
  // Decides the section's heading, whether the payment counts as a later one, and which timing
  // fields appear. The amount rule is the same either way: with a minimum of 100, an amount of 50
  // is refused and exactly 100 passes.
  const inParts = isInParts(order);
  const account = vm.accountOf(order);
  return (
    <Loaded reading={vm.scheme} needed>
      {(scheme) => (
        <OrderForm
          cart={cart}
          order={order}
          schemes={order.schemeCode}
          placed={!!placed}
          most={vm.settings.value?.orders}
          another={nls.another}
          onSubmit={(andAnother) => vm.submit(scheme, andAnother)}
        >
          <SchemeDetailsBar scheme={scheme} fundHouse={vm.houseName(order.fundHouseCode)} more={!placed} />
          <FormSection>
            <InvestmentAccountField
              accounts={accounts}
              readOnly={!!placed}
              {...field(order, "investmentAccount", () => (order.folioNumber = ""))}
            />
            <Rows rows={[{ label: shared.riskProfile, value: account?.riskProfile }]} />
            <AccountInput
              label={shared.payFrom}
              balanceText={nls.balance}
              taskCode="WM_F_PUR"
              required
              preselected={order.paidFrom ?? "first"}
              {...field(order, "payFrom")}
            />
            <FolioField
              investmentAccount={order.investmentAccount}
              fundHouseCode={order.fundHouseCode}
              readOnly={!!placed}
              {...field(order, "folioNumber")}
            />
            <RadioField label={shared.dividend} options={optionsOf(shared.dividends)} {...field(order, "dividendOption")} />
          </FormSection>
          <FormSection heading={inParts ? nls.transactionInParts : nls.transaction}>
            <PaymentAmountInput
              label={shared.orderAmount}
              from={order.payFrom}
              later={inParts || order.when === "LATER"}
              required={shared.wrongAmount}
              invalid={shared.wrongAmount}
              currency={scheme.minimumAmount.currency}
              help={amountLimits(scheme.minimumAmount)}
              rule={(amount) => amount! < scheme.minimumAmount.amount && shared.wrongAmount}
              {...field(order, "amount")}
            />
            <Loaded reading={vm.firstDays} needed>
              {(firstDays) => (
                <TimingFields
                  order={order}
                  scheme={scheme}
                  inParts={inParts}
                  daysAhead={settings.value?.daysAhead}
                  firstDays={firstDays}
                  countMissing={nls.fewInstallments}
                  least={nls.leastInstallments}
                  placed={placed?.order}
                />
              )}
            </Loaded>
          </FormSection>
        </OrderForm>
      )}
    </Loaded>
  );
});
