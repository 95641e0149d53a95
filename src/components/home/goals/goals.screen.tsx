/*
 * Shows the bank's quote about goals, with the bank's name as its source, and a button that goes
 * through the dashboard to `goal-category-select`. The figure uses `pre-line`, because the quote's
 * text contains a line break that HTML would otherwise collapse into a space.
 */
import { Button } from "@mantine/core";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { type ComponentParams, screen } from "@/framework/screen";
import { bank } from "@/resources/bank";
import { nls } from "./texts";

const goals = ({ dashboard }: ComponentParams) => ({
  openGoalCalculator: () => dashboard.loadNamed("goal-category-select", { calculateGoal: true, loginRequired: true }),
});

export default screen(goals, ({ openGoalCalculator }) => (
  <PageSection
    heading={nls.header}
    aside={
      <Button variant="default" onClick={openGoalCalculator}>
        {nls.proceed}
      </Button>
    }
  >
    <figure style={{ margin: 0, whiteSpace: "pre-line" }}>
      <blockquote style={{ margin: 0 }}>{nls.quote}</blockquote>
      <figcaption>{bank.name}</figcaption>
    </figure>
  </PageSection>
));
