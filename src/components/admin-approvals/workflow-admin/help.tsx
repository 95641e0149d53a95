/*
 * Shows the same two paragraphs of help wherever workflows are searched, viewed or edited.
 */
import { PageSection } from "@/framework/elements/api/display/page-section";
import { nls } from "./texts";

const { info } = nls;

export const WorkflowHelp = () => (
  <PageSection heading={info.landingHelpTitle}>
    <p>{info.createHelpDescription1}</p>
    <p>{info.createHelpDescription2}</p>
  </PageSection>
);
