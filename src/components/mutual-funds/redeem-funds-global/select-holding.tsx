import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { format } from "@/framework/base-models/formatters";
import { baseService } from "@/framework/base-models/service-base";
import { reading } from "@/framework/elements/api/calls/reading";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import type { Holding } from "@/records/mutual-funds";
import { HeldSchemeFields, type SchemeSearch } from "../held-scheme-fields";
import { nls as shared } from "../orders/order.texts";
import { nls } from "./texts";
import type { RedeemType, RedeemViewModel } from "./view-model";

async function searchHoldings({ investmentAccount, fundHouseCode, schemeCode }: SchemeSearch): Promise<readonly Holding[]> {
  const { accountHoldings }: { accountHoldings?: Holding[] } = await baseService.fetch(
    { url: "accounts/investmentAccounts/{investmentAccount}/holdings?fundHouseCode={fundHouseCode}&schemeCode={schemeCode}" },
    { investmentAccount, fundHouseCode, schemeCode },
  );
  return accountHoldings ?? [];
}

/** What is to be sold, among all that an account holds. */
export const SelectHolding = observer(({ vm }: { vm: RedeemViewModel }) => {
  const [criteria] = useState(() => observable({ investmentAccount: "", fundHouseCode: "", schemeCode: "" }));
  const [found] = useState(() => reading(searchHoldings));
  const fundCount = vm.settings.value?.orders;
  return (
    <>
      <h2>{nls.search}</h2>
      <SearchPage
        criteria={criteria}
        results={found}
        label={nls.found}
        columns={[
          { key: "schemeName", label: shared.schemeName, value: ({ scheme }) => scheme.schemeName },
          { key: "folioNumber", label: nls.folio },
          { key: "currentUnits", label: nls.totalUnits, value: ({ investmentSummary }) => investmentSummary.currentUnits },
          { key: "availableUnits", label: nls.redeemableUnits, value: ({ investmentSummary }) => investmentSummary.availableUnits },
          { key: "marketValue", label: nls.marketValue, value: ({ investmentSummary }) => investmentSummary.marketValue },
          { key: "averagePurchaseNav", label: nls.averagePrice, value: ({ averagePurchaseNav }) => averagePurchaseNav },
        ]}
        actions={({ accountHoldingId, investmentSummary }) =>
          investmentSummary.availableUnits > 0
            ? (Object.keys(nls.actions) as (RedeemType & keyof typeof nls.actions)[]).map((kind) => ({
                label: nls.actions[kind],
                onClick: () => vm.pick(criteria.investmentAccount, accountHoldingId, kind),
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
