import { reading } from "@/base-models/calls/reading";
import { fetchUpcoming, Upcoming } from "@/components/payments/upcoming";
import { nls } from "@/components/payments/upcoming.texts";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { type ComponentParams, screen } from "@/framework/screen";

/** The next scheduled payments, on the dashboard. */
export default screen(
  (_: ComponentParams) => ({
    instructions: reading(fetchUpcoming),
  }),
  ({ instructions }) => (
    <PageSection heading={nls.upcomingTnPDetails.labels.header}>
      <Upcoming instructions={instructions} />
    </PageSection>
  ),
  { reads: "instructions" },
);
