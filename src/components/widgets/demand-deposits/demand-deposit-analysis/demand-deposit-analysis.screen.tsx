/*
 * Charts the balances of the customer's accounts, one kind at a time. The view model reads the
 * accounts and derives the counts, the current kind and the chart's parts. The selector writes
 * only `chosen`, and the derived values follow from it. A customer without accounts gets a text
 * and a button for applying instead.
 */
import { SegmentedControl } from "@mantine/core";
import { format } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Donut } from "@/framework/elements/api/display/donut";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/demand-deposit-analysis";
import { demandDepositAnalysis } from "./view-model";

const { analysis } = nls;

export default screen(
  demandDepositAnalysis,
  (vm) => {
    // `counts` leaves out kinds without accounts, so the selector appears only if the customer has
    // both kinds.
    const { counts, parts } = vm;
    // Counts all accounts of the current kind, including those the chart leaves out. With two
    // accounts, one of them at -5, `parts` has one entry, and 1 < 2 brings up the note below the
    // chart.
    const listed = counts.find(({ kind }) => kind === vm.kind)?.count;
    return (
      <PageSection heading={analysis.title}>
        <Loaded reading={vm.accounts}>
          {(accounts) => (
            <>
              {counts.length > 1 && (
                <SegmentedControl
                  aria-label={analysis.selectOption}
                  mb="md"
                  value={vm.kind}
                  onChange={(kind) => {
                    vm.chosen = kind;
                  }}
                  data={counts.map(({ kind, count }) => ({
                    value: kind,
                    label: format(nls.buttonsetBinding, { count, label: nls.accountType[kind] }),
                  }))}
                />
              )}
              {accounts.length ? (
                <Donut label={analysis.balance_heading_main} parts={parts} besides={vm.owed} />
              ) : (
                <>
                  <p>{analysis.noData}</p>
                  <ScreenButton to="apply-online">{analysis.bottomText}</ScreenButton>
                </>
              )}
              {listed !== undefined && parts.length < listed && <small>{analysis.negativeBalanceDisclaimer}</small>}
            </>
          )}
        </Loaded>
      </PageSection>
    );
  },
  { reads: "accounts" },
);
