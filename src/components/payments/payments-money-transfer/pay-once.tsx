import { Anchor } from "@mantine/core";
import { useDashboard } from "@/framework/component";
import { canOpen } from "@/framework/elements/api/links/offered";
import { nls } from "./texts";

/**
 * Leads to a one-time transfer. Users who have just added a beneficiary need it to pay now, as the new beneficiary can't be paid for some
 * hours.
 */
export function PayOnce() {
  const dashboard = useDashboard();
  return (
    canOpen("adhoc-payments") && (
      <Anchor
        component="button"
        type="button"
        size="sm"
        ta="start"
        // Keeps an open list around the link from closing before the click.
        onMouseDown={(event) => event.preventDefault()}
        onClick={() => dashboard.loadComponent("adhoc-payments")}
      >
        {nls.payOnce}
      </Anchor>
    )
  );
}
