import { Group } from "@mantine/core";
import { openPortal } from "@/base-models/portal";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

/** Links to the pages where customers enrol in the government's schemes. */
export default screen(
  () => ({}),
  () => (
    <Group>
      {Object.entries(nls.schemes).map(([property, scheme]) => (
        <CallButton key={property} variant="default" size="md" onClick={() => openPortal(property)}>
          {scheme}
        </CallButton>
      ))}
    </Group>
  ),
  { heading: nls.cardHeading },
);
