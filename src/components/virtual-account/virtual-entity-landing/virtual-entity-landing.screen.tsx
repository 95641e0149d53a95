import { PageSection } from "@/framework/elements/api/display/page-section";
import { screen } from "@/framework/screen";
import { nls } from "../virtual-entity-search.texts";
import { Ways } from "../ways";

/** Explains virtual entities, and links to their screens. */
export default screen(
  () => ({}),
  () => (
    <PageSection caption={nls.infoPanelText} heading={nls.title}>
      <Ways
        ways={[
          { title: nls.listOfEntities, opens: "virtual-entity-search" },
          { title: nls.createNewEntity, opens: "virtual-entity-create", creates: true },
        ]}
      />
    </PageSection>
  ),
  { heading: nls.title },
);
