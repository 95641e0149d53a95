/*
 * Reads the counts for the `approved` view, turns them into numbers of decided requests with
 * `decidedOf` and lets the user pick a kind. `KindChoice` gets the same view name in its `params`,
 * so both places must be changed together or the numbers no longer belong to what is opened.
 */
import { reading } from "@/base-models/calls/reading";
import { KindChoice, newChoice } from "@/components/approvals/kind-choice";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { screen, viewModel } from "@/framework/screen";
import { decidedOf, fetchCounts } from "@/records/approvals";
import { nls } from "@/resources/nls/maker-work-box";
import { nls as table } from "@/resources/nls/table";

/**
 * The choice is created along with the view model and not while drawing, so it isn't reset when
 * the counts arrive.
 */
const approvedLog = () =>
  viewModel({
    choice: newChoice(),
    counts: reading(() => fetchCounts("approved")),
  });

/** All requests that the user has ever decided on, by kind. */
export default screen(
  approvedLog,
  ({ choice, counts }) => (
    <PageSection heading={nls.approvedHeader}>
      <Loaded reading={counts}>
        {(records) => (
          <KindChoice
            label={nls.navBarDescription}
            choice={choice}
            counts={decidedOf(records)}
            params={{ view: "approved" }}
            empty={table.empty}
          />
        )}
      </Loaded>
    </PageSection>
  ),
  { reads: "counts" },
);
