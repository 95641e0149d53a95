/*
 * Draws a bar for each credit line, split into the used and the remaining amount. The lines are
 * read once for all companies, and choosing a party filters them on the screen without a new
 * request. The link to the details appears only if the registry has a component for it.
 */
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { allParties, ofParty, PartyChoice } from "@/components/dashboard/party-choice";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { type Bar, Bars } from "@/framework/elements/api/display/bars";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { ScreenLink } from "@/framework/elements/api/links/screen-button";
import { findComponent } from "@/framework/registry";
import { screen, viewModel } from "@/framework/screen";
import { type CreditLine, fetchCreditLines } from "@/records/credit-lines";
import { nls } from "./texts";

/**
 * These keys must match those of `figures` in `barOf`, which is how a label finds its amount.
 */
const series = [
  { key: "utilized", label: nls.utilized },
  { key: "remaining", label: nls.remaining },
];

/**
 * The rest of the line fills the placeholders of `lineId`, so the name is the ID followed directly
 * by the serial number. With a limit of 4,000,000 and 1,450,000 used, 2,550,000 remains. If more
 * is used than the limit allows, the remainder is 0 instead of negative.
 */
const barOf = ({ lineAmount, utilizedAmount, ...line }: CreditLine): Bar => ({
  name: format(nls.lineId, line),
  figures: {
    utilized: { value: utilizedAmount },
    remaining: { value: { ...lineAmount, amount: Math.max(0, lineAmount.amount - utilizedAmount.amount) } },
  },
});

/**
 * Starts with all parties, so the bars of every company show until the user narrows them down.
 */
const creditLine = () =>
  viewModel({
    lines: reading(() => fetchCreditLines()),
    party: allParties,
  });

/** How much of each credit line is used. */
export default screen(
  creditLine,
  (vm) => (
    <PageSection
      heading={nls.creditLineHeader}
      aside={
        findComponent("search-credit-line") && (
          <ScreenLink size="sm" to="search-credit-line">
            {nls.viewDetails}
          </ScreenLink>
        )
      }
    >
      <Loaded reading={vm.lines}>
        {(lines) =>
          lines.length ? (
            <>
              <PartyChoice records={lines} label={nls.party} all={nls.all} {...field(vm, "party")} />
              <Bars shares label={nls.creditLineHeader} series={series} bars={ofParty(lines, vm.party).map(barOf)} />
            </>
          ) : (
            nls.noData
          )
        }
      </Loaded>
    </PageSection>
  ),
  { reads: "lines" },
);
