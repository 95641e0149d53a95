/*
 * Shows the configuration cards in a section with a heading, and leaves everything else to
 * `ConfigurationCards`.
 */
import { ConfigurationCards } from "@/components/configurations/configuration-cards";
import { nls } from "@/components/configurations/configurations.texts";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { screen } from "@/framework/screen";

export default screen(
  () => ({}),
  () => (
    <PageSection heading={nls.header}>
      <ConfigurationCards />
    </PageSection>
  ),
);
