/*
 * Renders the details step of a switch: the scheme to buy, the quantity and the timing. Two
 * readings feed it, one for the scheme that's sold with its holding, and one for the scheme that's
 * bought. The form appears once the first has loaded, and the quantity fields once the second has,
 * because their limits need figures from both. Submitting hands both schemes to the view model,
 * which makes the cart entry.
 */
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { rounded } from "@/base-models/money";
import { Loaded, PreventSubmit } from "@/framework/elements/api/calls/loaded";
import { optionsOf } from "@/framework/elements/api/display/options";
import { Rows } from "@/framework/elements/api/display/rows";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { InvestmentScheme } from "@/records/mutual-funds";
import { amountLimits } from "../orders/amounts";
import { FolioField } from "../orders/folio-field";
import { nls as shared } from "../orders/order.texts";
import { OrderForm } from "../orders/order-train";
import { SchemeFields } from "../orders/scheme-fields";
import { hasBegun, TimingFields } from "../orders/timing";
import { UnitsField } from "../orders/units";
import { SchemeDetailsBar } from "../scheme-details-bar";
import { PurchaseFields } from "./purchase-fields";
import { nls } from "./texts";
import type { Sides, SwitchViewModel } from "./view-model";

/** The scheme to buy, and how much is switched into it. */
export const SwitchIn = observer(({ vm }: { vm: SwitchViewModel }) => {
  const { cart, placed, sides, into } = vm;
  const { order } = cart;
  const { investmentAccount, out, switchType, source } = order;
  // Decides whether a holding is looked up. A ONE_TIME switch sells what is held, so it's true; a
  // PSTP order has a holding just when its source is EXISTING and it hasn't been placed yet.
  // Without a holding, availableUnits returns 0.
  const isHeld = switchType !== "PSTP" || (source === "EXISTING" && !placed);
  // Clears first, so that figures of the previous scheme don't stay on the form while the next are
  // read. The dependency is the out record itself, so an order that brings a new record is read
  // again even if its codes are the same.
  useEffect(() => {
    sides.clear();
    sides.read(investmentAccount, out.schemeCode, out.folioNumber, isHeld);
  }, [sides, investmentAccount, out, isHeld]);
  const { schemeCode } = order.into;
  // With no scheme chosen the reading stays cleared, and PreventSubmit takes the place of the
  // quantity fields. The submit handler relies on this, as it takes the value of into for granted.
  useEffect(() => {
    into.clear();
    if (schemeCode) into.read(schemeCode);
  }, [into, schemeCode]);
  return (
    <Loaded reading={sides} needed>
      {(found) => (
        <OrderForm
          heading={`${nls.switchIn} ${(schemeCode && into.value?.schemeName) || ""}`.trim()}
          cart={cart}
          order={order}
          schemes={`${out.schemeCode} ${schemeCode}`}
          placed={!!placed}
          most={vm.settings.value?.orders}
          another={nls.another}
          onSubmit={(andAnother) => vm.submit(found.out, into.value!, andAnother)}
        >
          <FormSection heading={nls.out}>
            <Rows
              rows={[
                { label: nls.schemeOut, value: found.out.schemeName },
                { label: nls.unitPrice, value: found.out.nav },
              ]}
            />
          </FormSection>
          <FormSection heading={nls.into}>
            {!placed && <SchemeFields choice={order.into} except={out.schemeCode} onChange={vm.enterAnother} />}
            <FolioField
              label={nls.destinationFolio}
              investmentAccount={investmentAccount}
              fundHouseCode={order.into.fundHouseCode}
              readOnly={!!placed}
              {...field(order.into, "folioNumber")}
            />
            <RadioField label={shared.dividend} options={optionsOf(shared.dividends)} {...field(order, "dividendOption")} />
          </FormSection>
          {schemeCode ? (
            <Loaded reading={into} needed>
              {(scheme) => <Quantity vm={vm} sides={found} into={scheme} />}
            </Loaded>
          ) : (
            <PreventSubmit />
          )}
        </OrderForm>
      )}
    </Loaded>
  );
});

/**
 * Price and currency come from the scheme that's sold, the minimums for the switch from the one
 * that's bought.
 */
const Quantity = observer(({ vm, sides, into }: { vm: SwitchViewModel; sides: Sides; into: InvestmentScheme }) => {
  const { cart, placed, settings } = vm;
  const { order } = cart;
  // This minimum amount bounds the initial purchase, whose fields appear here when a placed PSTP
  // order that hasn't begun is changed.
  const { nav, minimumAmount } = sides.out;
  const { minimumUnits } = into;
  // The amount is entered in the currency of the sold scheme, so a minimum in another currency
  // can't be compared with it and sets no lower limit. The help text still receives it.
  const least = into.minimumAmount.currency === nav.currency ? into.minimumAmount.amount : undefined;
  const inParts = order.switchType !== "ONE_TIME";
  const bought = order.switchType === "PSTP";
  const availableUnits = vm.availableUnits(sides.holding);
  // The most that can be switched is the value of the available units: 12.5 units at 20.10 make
  // 251.25. A PSTP order has no such limit, since its units are still to be bought.
  const most = bought ? undefined : rounded(availableUnits * nav.amount, nav.currency);
  // Keeps at most one of the two quantities set. The view model prefers the amount wherever both
  // could apply, so a leftover amount would override newly entered units.
  const kindChanged = () => Object.assign(order, { amount: null, units: null });
  // AUN, which takes all units, is left out for orders in parts, because entryOf works out the
  // whole holding for one-time orders alone.
  const kinds = optionsOf(nls.kinds).filter(({ value }) => value !== "AUN" || !inParts);
  return (
    <>
      <SchemeDetailsBar scheme={into} fundHouse={vm.houseName(order.into.fundHouseCode)} more={!placed} />
      <FormSection heading={inParts ? nls.instructions : nls.transaction}>
        <RadioField label={nls.switchBy} options={kinds} {...field(order, "switchBy", kindChanged)} />
        {!bought && (
          <Rows
            rows={[
              { label: nls.balanceUnits, value: availableUnits },
              { label: nls.minimumUnits, value: minimumUnits },
            ]}
          />
        )}
        {order.switchBy === "AMT" ? (
          <AmountInput
            label={nls.amount}
            required
            currency={nav.currency}
            min={least}
            max={most}
            help={amountLimits(into.minimumAmount, most, nav.currency)}
            {...field(order, "amount")}
          />
        ) : (
          <UnitsField order={order} limits={bought ? null : { minimumUnits, availableUnits }} all={order.switchBy === "AUN"} texts={nls} />
        )}
        {placed && bought && !hasBegun(placed.order) && <PurchaseFields order={order} least={minimumAmount} />}
        <TimingFields
          order={order}
          scheme={into}
          inParts={inParts}
          daysAhead={settings.value?.daysAhead}
          lasts={vm.lasts(sides)}
          placed={placed?.order}
        />
      </FormSection>
    </>
  );
});
