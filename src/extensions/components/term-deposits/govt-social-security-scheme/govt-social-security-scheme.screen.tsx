import { Group } from "@mantine/core";
import { openPortal } from "@/framework/base-models/portal";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "./texts";

/** Leads to the pages on which customers enrol for the government's schemes. */
export default screen(
  ({ dashboard }: ComponentParams) => ({
    opened() {
      dashboard.headerName = nls.cardHeading;
    },
  }),
  () => (
    <Group>
      {Object.entries(nls.schemes).map(([property, scheme]) => (
        <CallButton key={property} variant="default" size="md" onClick={() => openPortal(property)}>
          {scheme}
        </CallButton>
      ))}
    </Group>
  ),
);
