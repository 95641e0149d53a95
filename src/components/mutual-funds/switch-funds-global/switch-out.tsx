/*
 * Renders the first step of a switch, where the type, the account and the scheme to sell are
 * chosen. The scheme comes either from the account's holdings or, for a PSTP order from a new
 * source, from the general scheme fields. Choices narrow from top to bottom, so changing one
 * clears those below it that depended on it. Details of the chosen scheme are read separately and
 * shown underneath. Submitting sends nothing and moves on to the details step.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { optionsOf } from "@/framework/elements/api/display/options";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { fetchFundHoldings, fetchFundScheme } from "@/records/mutual-funds";
import { InvestmentAccountField } from "../orders/account-field";
import { FolioField } from "../orders/folio-field";
import { nls as shared } from "../orders/order.texts";
import { SchemeFields } from "../orders/scheme-fields";
import { SchemeDetailsBar } from "../scheme-details-bar";
import { noScheme } from "./order";
import { PurchaseFields } from "./purchase-fields";
import { nls } from "./texts";
import type { SwitchViewModel } from "./view-model";

/** The scheme to sell. If it's bought first, the customer needn't hold it yet. */
export const SwitchOut = observer(({ vm }: { vm: SwitchViewModel }) => {
  const { order, go } = vm.cart;
  const bought = order.switchType === "PSTP";
  const account = vm.accountOf(order);
  // Runs when the account or the source changes, since the scheme and folio were chosen for the
  // previous one. The out record is emptied in place, not replaced, so the fields stay bound to
  // it.
  const clear = () => {
    Object.assign(order.out, noScheme());
    order.purchaseAmount = null;
  };
  // Source must go back to EXISTING because its field is shown for PSTP alone; a leftover NEW
  // would offer schemes that the customer doesn't hold to the other types. Likewise switchBy
  // returns to UN, which suits all types, whereas AUN isn't offered for orders in parts.
  const typeChanged = () => {
    clear();
    Object.assign(order, {
      source: "EXISTING",
      switchBy: "UN",
      payFrom: null,
      paidFrom: null,
      units: null,
      amount: null,
      frequency: "",
      installments: null,
      startDate: "",
    });
  };
  return (
    <FormPage sendsNothing heading={nls.switchOut} submit={nls.next} onSubmit={() => go("details")} onCancel={vm.cart.cancel}>
      <FormSection>
        <RadioField label={nls.switchType} options={optionsOf(nls.types)} {...field(order, "switchType", typeChanged)} />
        <InvestmentAccountField accounts={vm.accounts} {...field(order, "investmentAccount", clear)} />
        <Rows rows={[{ label: shared.riskProfile, value: account?.riskProfile }]} />
      </FormSection>
      <FormSection heading={bought ? nls.initialPurchase : nls.out}>
        {bought && <RadioField label={nls.purchase} options={optionsOf(nls.sources)} {...field(order, "source", clear)} />}
        {order.source === "NEW" ? (
          <>
            <SchemeFields choice={order.out} onChange={vm.leaveAnother} />
            <FolioField
              investmentAccount={order.investmentAccount}
              fundHouseCode={order.out.fundHouseCode}
              {...field(order.out, "folioNumber")}
            />
          </>
        ) : (
          <HeldFields vm={vm} />
        )}
      </FormSection>
      {order.out.schemeCode && <OutScheme key={order.out.schemeCode} vm={vm} bought={bought} />}
    </FormPage>
  );
});

/** Fields for one of the schemes that the account holds, by fund house and folio. */
const HeldFields = observer(({ vm }: { vm: SwitchViewModel }) => {
  // Three dependent lists drawn from one reading: the house filters the schemes, and the scheme
  // filters the folios.
  const { investmentAccount, out, switchType } = vm.cart.order;
  // The initialiser runs once per mounted component, so renders share one reading instead of
  // starting with a new one.
  const [holdings] = useState(() => reading(fetchFundHoldings));
  // Holdings of the previous account are dropped before the next are read; without an account
  // nothing is requested.
  useEffect(() => {
    holdings.clear();
    if (investmentAccount) holdings.read(investmentAccount);
  }, [holdings, investmentAccount]);
  // Without an account the list is empty, and until holdings have been read it's undefined. A
  // holding with 0 available units is left out for ONE_TIME but kept for PSTP, as that type buys
  // units first.
  const held = (investmentAccount ? holdings.value : [])?.filter((holding) => switchType === "PSTP" || vm.availableUnits(holding) > 0);
  // Feeds both the scheme list and the folio list, so a scheme held in two folios of this house
  // yields two folio options.
  const ofHouse = held?.filter(({ fundHouseCode }) => fundHouseCode === out.fundHouseCode);
  const common = { required: true, placeholder: shared.select, source: holdings };
  return (
    <>
      <SelectField
        label={shared.fundHouse}
        {...common}
        disabled={!investmentAccount}
        options={held?.map(({ fundHouseCode }) => ({ value: fundHouseCode, label: vm.houseName(fundHouseCode) ?? fundHouseCode }))}
        {...field(out, "fundHouseCode", () => {
          // Cleared before leaveAnother, which reads the out record: with no scheme code it skips
          // the comparison with the scheme to buy, and for PSTP it still brings the fund house of
          // that scheme into line.
          Object.assign(out, { schemeCode: "", folioNumber: "" });
          vm.leaveAnother();
        })}
      />
      <SelectField
        label={shared.schemeName}
        {...common}
        disabled={!out.fundHouseCode}
        options={ofHouse?.map(({ scheme }) => ({ value: scheme.schemeCode, label: scheme.schemeName }))}
        {...field(out, "schemeCode", () => {
          // A folio belongs to the scheme it was picked for. The call that follows also drops the
          // scheme to buy if it's the one now being sold.
          out.folioNumber = "";
          vm.leaveAnother();
        })}
      />
      <SelectField
        label={shared.folio}
        {...common}
        disabled={!out.schemeCode}
        options={ofHouse
          ?.filter(({ scheme }) => scheme.schemeCode === out.schemeCode)
          .map(({ folioNumber }) => ({ value: folioNumber, label: folioNumber }))}
        {...field(out, "folioNumber")}
      />
    </>
  );
});

/**
 * The parent uses the scheme code as key, so another scheme mounts a new instance with a reading
 * of its own, and details of the previous one can't show in the meantime.
 */
const OutScheme = observer(({ vm, bought }: { vm: SwitchViewModel; bought: boolean }) => {
  const { order } = vm.cart;
  const { schemeCode } = order.out;
  const [scheme] = useState(() => reading(fetchFundScheme));
  // An effect may return nothing but a cleanup function, so void discards the result of the call.
  useEffect(() => void scheme.read(schemeCode), [scheme, schemeCode]);
  return (
    <Loaded reading={scheme} needed>
      {(found) => (
        <>
          <SchemeDetailsBar scheme={found} fundHouse={vm.houseName(order.out.fundHouseCode)} />
          {bought && (
            <FormSection>
              <PurchaseFields order={order} least={found.minimumAmount} />
            </FormSection>
          )}
        </>
      )}
    </Loaded>
  );
});
