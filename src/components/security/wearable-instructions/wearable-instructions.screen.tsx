/*
 * Lists the steps that the user has to take on the phone and the watch, then leads on to
 * `wearable-instructions-next`, where the connection is made. Nothing is checked here, so the user
 * can go on without having followed them.
 */
import { Button, List } from "@mantine/core";
import { shellDevice } from "@/base-models/device";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "./texts";

/**
 * Chosen once, when the module loads. Any value other than `IOS` gets the Android steps.
 */
const { steps } = nls[shellDevice === "IOS" ? "IOS" : "ANDROID"];

/** The steps that prepare a watch for its own PIN. */
export default screen(
  ({ dashboard }: ComponentParams) => ({
    goTonextInstruction() {
      dashboard.loadComponent("wearable-instructions-next");
    },
  }),
  (vm) => (
    <>
      <PageSection>
        <List type="ordered" spacing="sm">
          {Object.values(steps).map((step) => (
            <List.Item key={step}>{step}</List.Item>
          ))}
        </List>
      </PageSection>
      <Button mt="lg" size="md" onClick={() => vm.goTonextInstruction()}>
        {generic.common.next}
      </Button>
    </>
  ),
  { heading: nls.header },
);
