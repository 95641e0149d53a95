/*
 * Shows the steps of one flow in an ordered list that can't be changed: all rows are fixed, and
 * the order handler does nothing. The configuration flow embeds it in its editor and its review.
 */
import { OrderedList } from "@/framework/elements/api/display/ordered-list";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { type ComponentParams, screen } from "@/framework/screen";
import type { ApplicationWorkflow } from "@/records/applications";
import { nls } from "../workflow-configuration.texts";
import { stepsOf } from "../workflows";

/** Shows the steps of a product's flow. */
export default screen(
  ({ params: { workflow } }: ComponentParams<{ workflow: ApplicationWorkflow }>) => ({ workflow }),
  ({ workflow }) => {
    // Also names the list, which is how the tests tell two flows on one page apart.
    const heading = workflow.defaultWorkflow ? nls.defaultFlow : nls.customFlow;
    return (
      <PageSection heading={heading}>
        <OrderedList label={heading} rows={stepsOf(workflow)} nameOf={({ description }) => description} onOrder={() => {}} fixed />
      </PageSection>
    );
  },
);
