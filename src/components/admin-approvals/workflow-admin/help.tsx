import { PageSection } from "@/framework/elements/api/display/page-section";
import { nls } from "./texts";

const { info } = nls;

/** What workflows are for. */
export const WorkflowHelp = () => (
  <PageSection heading={info.landingHelpTitle}>
    <p>{info.createHelpDescription1}</p>
    <p>{info.createHelpDescription2}</p>
  </PageSection>
);
