/*
 * Charts how the balances of an entity's largest accounts in one currency have moved from 1
 * January to today. Choosing an entity and a currency does no more than show the button. Pressing
 * it starts the chain: list the accounts, keep the largest, fetch their daily figures and turn
 * these into lines. A changed choice clears the result, since amounts are worded in the currency
 * selected now, not the one that was read.
 */
import { reading } from "@/base-models/calls/reading";
import { getDate } from "@/base-models/dates";
import { formatCurrency, formatDate } from "@/base-models/formatters";
import { Lines } from "@/components/mutual-funds/lines";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { InfoDialog } from "@/framework/elements/api/display/confirm-dialog";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { screen, viewModel } from "@/framework/screen";
import { EntityChoice } from "../entity-choice";
import { fetchVirtualAccountBalanceDetails, fetchVirtualAccountSummaryList, largestOf, linesOf } from "../model";
import { nls } from "./texts";

const balanceTrends = () =>
  viewModel({
    selectedEntity: "",
    selectedCurrency: "",
    /** The balances of the largest accounts since the start of the year. Null if there are no accounts. */
    linechartData: reading(async (filter: { virtualEntityId: string; currency: string }) => {
      // Two kinds of empty result are kept apart. An empty list gives null, which opens the
      // dialog. If accounts are found but none is in the chosen currency, the balance request is
      // skipped and linesOf gets an empty list, so no dialog opens.
      const found = await fetchVirtualAccountSummaryList(filter, "VAMA_M_CVAB");
      if (!found.length) return null;
      const largest = largestOf(found, filter.currency);
      if (!largest.length) return linesOf([]);
      const toDate = getDate("ISO_DATE");
      // The period starts in the year of toDate: 2026-03-31 gives 2026-01-01. On 1 January both
      // ends are the same day.
      const accounts = await fetchVirtualAccountBalanceDetails({
        virtualAccounts: largest.map(({ virtualAccountNo, currency }) => ({ virtualAccountNo, virtualAccountCcy: currency })),
        fromDate: `${toDate.slice(0, 4)}-01-01`,
        toDate,
      });
      return linesOf(accounts);
    }),
    // Does nothing while either choice is empty. The view passes this method on without calling
    // it, so it needs this to stay bound to the view model.
    async getVirtualAccountsByCurrency() {
      const { selectedEntity: virtualEntityId, selectedCurrency: currency } = this;
      if (virtualEntityId && currency) await this.linechartData.read({ virtualEntityId, currency });
    },
    /** Removes the chart, as it belongs to the previous choice. */
    forget() {
      // Closing the dialog also comes here: it's shown while the value is null, so clearing must
      // leave something other than null.
      this.linechartData.clear();
    },
  });

/** The balances of an entity's largest accounts in the course of the year. */
export default screen(balanceTrends, (vm) => {
  const { linechartData, selectedEntity, selectedCurrency, forget } = vm;
  // False before the first read, after forget and for a null result, so the dialog then stands
  // without an empty chart area.
  const isBegun = linechartData.busy || linechartData.failed || linechartData.value;
  return (
    <PageSection heading={nls.title}>
      <EntityChoice choice={vm} labels={{ entity: nls.selectEntity, currency: nls.selectCurrency }} onChange={forget} />
      {selectedEntity && selectedCurrency ? (
        <CallButton onClick={vm.getVirtualAccountsByCurrency}>{nls.buttonText}</CallButton>
      ) : (
        <EmptyState title={nls.noData} text={nls.selectText} />
      )}
      {linechartData.value === null && (
        <InfoDialog title={nls.error} onClose={forget}>
          <p>{nls.errorMsg}</p>
        </InfoDialog>
      )}
      {isBegun && (
        <Loaded reading={linechartData}>
          {(lines) =>
            !!lines && (
              <>
                <p>{nls.widgetCaption}</p>
                <Lines
                  label={nls.balanceTrends}
                  groups={lines.dates.map((date) => formatDate(date))}
                  series={lines.series}
                  wording={(value) => formatCurrency(value, selectedCurrency)}
                  named={{
                    x: nls.xAxisTitle,
                    y: nls.yAxisTitle,
                    legend: nls.lengendTitle,
                    group: nls.groupToolTip,
                    series: nls.seriesToolTip,
                    value: nls.valueToolTip,
                  }}
                />
              </>
            )
          }
        </Loaded>
      )}
    </PageSection>
  );
});
