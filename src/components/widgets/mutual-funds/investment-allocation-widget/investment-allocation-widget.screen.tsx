import { reading } from "@/base-models/calls/reading";
import { AssetDistribution } from "@/components/mutual-funds/asset-distribution";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { screen } from "@/framework/screen";
import { fetchInvestmentSummary } from "../model";
import { nls } from "./texts";

/** How the customer's investments are distributed. Shows nothing if there are none. */
export default screen(
  () => ({ summary: reading(() => fetchInvestmentSummary("investment-allocation")) }),
  ({ summary }) =>
    summary.value && !summary.value.schemeCategories?.length ? null : (
      <PageSection heading={nls.heading}>
        <Loaded reading={summary}>{(found) => <AssetDistribution {...found} />}</Loaded>
      </PageSection>
    ),
  { reads: "summary" },
);
