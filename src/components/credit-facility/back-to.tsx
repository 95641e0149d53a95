import { Button, Group } from "@mantine/core";
import type { ReactNode } from "react";
import { useDashboard } from "@/framework/component";
import { nls as generic } from "@/resources/nls/generic";

interface Props {
  to: "facility-overview" | "collateral-overview" | "facility-application-listing";
  /** Buttons next to it. */
  children?: ReactNode;
}

/** A button that always leads back to this list, wherever the user came from. */
export function BackTo({ to, children }: Props) {
  const dashboard = useDashboard();
  const isOpener = dashboard.screenStack?.()[1]?.name === to;
  return (
    <Group mt="md">
      {children}
      <Button variant="subtle" size="md" onClick={() => (isOpener ? dashboard.hideDetails() : dashboard.loadComponent(to))}>
        {generic.common.back}
      </Button>
    </Group>
  );
}
