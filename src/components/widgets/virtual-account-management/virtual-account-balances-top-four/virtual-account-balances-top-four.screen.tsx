/*
 * Shows the largest balances of an entity in one currency as bars. There's no button: a change of
 * entity or currency calls show, which reads as soon as both are set. Until then the view shows a
 * prompt in place of the chart.
 */
import { reading } from "@/base-models/calls/reading";
import { virtualBalanceOf } from "@/components/virtual-account/accounts";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Bars } from "@/framework/elements/api/display/bars";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { screen, viewModel } from "@/framework/screen";
import { EntityChoice } from "../entity-choice";
import { fetchVirtualAccountSummaryList, largestOf } from "../model";
import { nls } from "./texts";

/**
 * The currency is used twice: to filter the request and again in largestOf, which drops accounts
 * in other currencies and returns at most five, highest first.
 */
const largestBalances = () =>
  viewModel({
    selectedEntity: "",
    selectedCurrency: "",
    accounts: reading(async (filter: { virtualEntityId: string; currency: string }) =>
      largestOf(await fetchVirtualAccountSummaryList(filter), filter.currency),
    ),
    // Clears even if the new choice is incomplete, so the bars of an earlier entity or currency
    // can't be taken for the current one.
    show() {
      const { selectedEntity: virtualEntityId, selectedCurrency: currency } = this;
      this.accounts.clear();
      if (virtualEntityId && currency) this.accounts.read({ virtualEntityId, currency });
    },
  });

/** The accounts of an entity with the highest balances. */
export default screen(largestBalances, (vm) => (
  <PageSection heading={nls.title}>
    <EntityChoice choice={vm} labels={{ entity: nls.selectVirtualEntity, currency: nls.selectCurrency }} onChange={vm.show} />
    {vm.selectedEntity && vm.selectedCurrency ? (
      <Loaded reading={vm.accounts} empty={nls.errorMsg}>
        {(accounts) => (
          <>
            <p>{nls.viewChartText}</p>
            <Bars
              label={nls.title}
              series={[{ key: "balance", label: nls.yAxisTitle }]}
              bars={accounts.map((account) => ({
                name: account.virtualAccountNo,
                figures: { balance: { value: virtualBalanceOf(account) } },
              }))}
            />
          </>
        )}
      </Loaded>
    ) : (
      <EmptyState title={nls.selectBoth} />
    )}
  </PageSection>
));
