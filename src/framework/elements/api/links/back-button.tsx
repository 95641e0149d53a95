import { Button, type ButtonProps } from "@mantine/core";
import { useDashboard } from "@/framework/component";
import { nls } from "@/resources/nls/generic";

/** Leads back to the screen before. Forms and records have such a button by themselves. */
export function BackButton(props: ButtonProps & { title?: string }) {
  const dashboard = useDashboard();
  return (
    <Button variant="subtle" size="md" {...props} onClick={dashboard.hideDetails}>
      {nls.common.back}
    </Button>
  );
}
