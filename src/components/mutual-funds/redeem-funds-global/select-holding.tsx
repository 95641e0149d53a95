import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { format } from "@/framework/base-models/formatters";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import type { FundHolding } from "@/records/mutual-funds";
import { HeldSchemeFields } from "../held-scheme-fields";
import { nls as shared } from "../orders/order.texts";
import { nls } from "./texts";
import type { RedeemType, RedeemViewModel } from "./view-model";

/** What is to be sold, among all that an account holds. */
export const SelectHolding = observer(({ vm }: { vm: RedeemViewModel }) => {
  const { criteria, found } = vm;
  const fundCount = vm.settings.value?.orders;
  const free = (holding: FundHolding) => vm.availableUnits(criteria.investmentAccount, holding);
  useEffect(() => {
    if (!found.value) vm.list();
  }, [vm, found]);
  return (
    <>
      <h2>{nls.search}</h2>
      <SearchPage
        criteria={criteria}
        blank={{ investmentAccount: vm.firstAccount, fundHouseCode: "", schemeCode: "" }}
        showsAll
        results={found}
        label={nls.found}
        columns={[
          { key: "schemeName", label: shared.schemeName, value: ({ scheme }) => scheme.schemeName },
          { key: "folioNumber", label: nls.folio },
          { key: "currentUnits", label: nls.totalUnits, value: ({ investmentSummary }) => investmentSummary.currentUnits },
          { key: "availableUnits", label: nls.redeemableUnits, value: free },
          { key: "marketValue", label: nls.marketValue, value: ({ investmentSummary }) => investmentSummary.marketValue },
          { key: "averagePurchaseNav", label: nls.averagePrice, value: ({ averagePurchaseNav }) => averagePurchaseNav },
        ]}
        actions={(holding) =>
          free(holding) > 0
            ? (Object.keys(nls.actions) as (RedeemType & keyof typeof nls.actions)[]).map((kind) => ({
                label: nls.actions[kind],
                onClick: () => vm.pick(criteria.investmentAccount, holding.accountHoldingId, kind),
              }))
            : []
        }
      >
        <HeldSchemeFields criteria={criteria} />
      </SearchPage>
      {fundCount !== undefined && <p>{format(nls.most, { fundCount })}</p>}
    </>
  );
});
