import { Button, type ButtonProps } from "@mantine/core";
import { useDashboard } from "@/framework/component";
import { nls as generic } from "@/resources/nls/generic";

/** A button that leads back to the previous screen. Forms and records already have one. */
export function BackButton(props: ButtonProps & { title?: string }) {
  const dashboard = useDashboard();
  return (
    <Button variant="subtle" size="md" {...props} onClick={dashboard.hideDetails}>
      {generic.common.back}
    </Button>
  );
}
