/*
 * Shows a heading with a button that opens `bank-products` through the dashboard. The section has
 * no content besides these, so its children are explicitly `null`.
 */
import { Button } from "@mantine/core";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "./texts";

const loanShowcase = ({ dashboard }: ComponentParams) => ({
  viewProducts: () => dashboard.loadComponent("bank-products"),
});

export default screen(loanShowcase, ({ viewProducts }) => (
  <PageSection
    heading={nls.header}
    aside={
      <Button variant="default" onClick={viewProducts}>
        {nls.viewProducts}
      </Button>
    }
  >
    {null}
  </PageSection>
));
