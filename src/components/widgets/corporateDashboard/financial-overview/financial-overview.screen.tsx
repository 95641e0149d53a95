/*
 * Reads the company's holdings through the shared `position` model, adds them up and draws the
 * result as a sunburst.
 */
import { position } from "@/components/dashboard/position";
import { totalsOfHoldings } from "@/components/dashboard/totals";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Sunburst } from "@/framework/elements/api/display/sunburst";
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/financial-position";
import { ringsOf } from "./rings";

/** The company's net worth, with the assets and liabilities that it consists of. */
export default screen(position, ({ holdings, currency }) => (
  <PageSection heading={nls.accountDetails.labels.title}>
    <Loaded reading={holdings}>
      {(all) => {
        // If only part of the holdings could be read, the net worth becomes `NaN`, so that an
        // incomplete difference isn't passed on as a real figure. The other totals stay as they
        // are.
        const totals = totalsOfHoldings(all, holdings.partial);
        return <Sunburst whole={ringsOf(holdings.partial ? { ...totals, netWorth: Number.NaN } : totals, currency)} />;
      }}
    </Loaded>
  </PageSection>
));
