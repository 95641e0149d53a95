/*
 * Lists the holdings of an investment account and lets the customer start a redemption from one of
 * them. The search criteria and the results live in the view model, so they outlast this component
 * when the customer moves between steps. The actions on a row pass the account, the holding and
 * the kind of redemption to the view model.
 */
import { Anchor, Button } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { format } from "@/base-models/formatters";
import { useDashboard } from "@/framework/component";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import type { FundHolding } from "@/records/mutual-funds";
import { nls as generic } from "@/resources/nls/generic";
import { HeldSchemeFields } from "../held-scheme-fields";
import { nls as global } from "../mutual-funds-global.texts";
import { nls as shared } from "../orders/order.texts";
import { nls } from "./texts";
import type { RedeemType, RedeemViewModel } from "./view-model";

/**
 * Opens the fund's details in the right panel, so the list stays in place. The explicit button
 * type keeps a click from submitting a form around it.
 */
const FundLink = ({ schemeCode, schemeName }: FundHolding["scheme"]) => {
  const dashboard = useDashboard();
  return (
    <Anchor
      component="button"
      type="button"
      size="sm"
      ta="start"
      onClick={() => dashboard.openRightPanel("fund-information", { schemeCode }, schemeName)}
    >
      {global.viewMore}
    </Anchor>
  );
};

/** The choice of the holding to sell, among all those of an account. */
export const SelectHolding = observer(({ vm }: { vm: RedeemViewModel }) => {
  const { criteria, found } = vm;
  const fundCount = vm.settings.value?.orders;
  // Serves both the column of redeemable units and the check for actions, so the two agree: a
  // holding with 0 units left is still listed but offers nothing to do.
  const free = (holding: FundHolding) => vm.availableUnits(criteria.investmentAccount, holding);
  useEffect(() => {
    // Lists at once on the first visit, but keeps results that are already there when the customer
    // returns.
    if (!found.value) vm.list();
  }, [vm, found]);
  return (
    <>
      <h2>{nls.selectFund}</h2>
      <SearchPage
        criteria={criteria}
        blank={{ investmentAccount: vm.firstAccount, fundHouseCode: "", schemeCode: "" }}
        showsAll
        results={found}
        label={nls.found}
        showLabel
        fieldsHeading={nls.search}
        columns={[
          { key: "schemeName", label: shared.schemeName, value: ({ scheme }) => scheme.schemeName },
          { key: "folioNumber", label: nls.folio },
          { key: "currentUnits", label: nls.totalUnits, value: ({ investmentSummary }) => investmentSummary.currentUnits },
          { key: "availableUnits", label: nls.redeemableUnits, value: free },
          { key: "marketValue", label: nls.marketValue, value: ({ investmentSummary }) => investmentSummary.marketValue },
          { key: "averagePurchaseNav", label: nls.averagePrice, value: ({ averagePurchaseNav }) => averagePurchaseNav },
          { key: "fund", label: nls.fundDetails, value: ({ scheme }) => <FundLink {...scheme} /> },
        ]}
        actions={(holding) =>
          free(holding) > 0
            ? (Object.keys(nls.actions) as (RedeemType & keyof typeof nls.actions)[]).map((kind) => ({
                label: nls.actions[kind],
                // The keys of the action texts are the redemption kinds themselves, so a text
                // added there also adds an action that starts an order of that kind.
                onClick: () => vm.pick(criteria.investmentAccount, holding.accountHoldingId, kind),
              }))
            : []
        }
      >
        <HeldSchemeFields criteria={criteria} />
      </SearchPage>
      {fundCount !== undefined && <p>{format(nls.most, { fundCount })}</p>}
      {vm.cart.changed && (
        <Button variant="default" size="md" onClick={vm.cart.cancel}>
          {generic.common.cancel}
        </Button>
      )}
    </>
  );
});
