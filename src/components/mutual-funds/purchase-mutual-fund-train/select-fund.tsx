/*
 * Lets the customer pick the fund for the current order, from the fund tables or through a form.
 * The form offers either a search among the schemes or the holdings of one investment account,
 * depending on the order's source. Both ways write into the same order in the cart, and submitting
 * sends nothing but moves on to the details.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { reading } from "@/base-models/calls/reading";
import { optionsFrom, optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { fetchFundHoldings } from "@/records/mutual-funds";
import { InvestmentAccountField } from "../orders/account-field";
import { nls as shared } from "../orders/order.texts";
import { SchemeFields } from "../orders/scheme-fields";
import { FundTables } from "./fund-tables";
import { nls } from "./texts";
import type { PurchaseViewModel } from "./view-model";

/**
 * Assigned to an order whenever its source or investment account changes, since a scheme chosen
 * under the old one may not be on offer under the new. The account and the purchase type aren't
 * listed here and so survive.
 */
const noScheme = { fundHouseCode: "", fundCategoryCode: "", schemeCode: "", folioNumber: "" };

/** The choice of the fund to buy: any fund, or one that the customer already has. */
export const SelectFund = observer(({ vm }: { vm: PurchaseViewModel }) => {
  const { order, go } = vm.cart;
  return (
    <>
      <FundTables vm={vm} />
      <FormPage sendsNothing submit={nls.purchase} onSubmit={() => go("details")} onCancel={vm.cart.cancel}>
        <p>{nls.search}</p>
        <FormSection>
          <RadioField
            label={nls.selectFund}
            options={optionsOf(nls.sources)}
            {...field(order, "source", () => Object.assign(order, noScheme))}
          />
          {order.source === "NEW" ? <SchemeFields choice={order} placeholder={nls.pleaseSelect} /> : <HeldScheme vm={vm} />}
          <SelectField
            label={nls.purchaseType}
            required
            placeholder={nls.pleaseSelect}
            options={vm.types}
            {...field(order, "instructionTypeCode")}
          />
        </FormSection>
      </FormPage>
    </>
  );
});

const HeldScheme = observer(({ vm }: { vm: PurchaseViewModel }) => {
  const { order } = vm.cart;
  // Created once per mounted component; a new reading on each render would lose the holdings
  // already read.
  const [holdings] = useState(() => reading(fetchFundHoldings));
  const { investmentAccount } = order;
  useEffect(() => {
    // Removes the previous account's holdings first, so that they can't be chosen for the new
    // account.
    holdings.clear();
    if (investmentAccount) holdings.read(investmentAccount);
  }, [holdings, investmentAccount]);
  // Without an account the list is empty; with one it stays undefined until the holdings have
  // arrived.
  const held = investmentAccount ? holdings.value : [];
  return (
    <>
      <InvestmentAccountField accounts={vm.accounts} {...field(order, "investmentAccount", () => Object.assign(order, noScheme))} />
      <SelectField
        label={shared.schemeName}
        required
        placeholder={nls.pleaseSelect}
        disabled={!investmentAccount}
        options={optionsFrom(holdings, () => held?.map(({ scheme }) => ({ value: scheme.schemeCode, label: scheme.schemeName })))}
        {...field(order, "schemeCode", (chosen) => {
          const found = held?.find(({ scheme }) => scheme.schemeCode === chosen);
          // A held scheme brings its fund house and folio along, so the customer isn't asked for
          // them. If nothing matches, both become empty instead of keeping the values of the
          // previous choice.
          Object.assign(order, { fundHouseCode: found?.fundHouseCode ?? "", folioNumber: found?.folioNumber ?? "" });
        })}
      />
    </>
  );
});
