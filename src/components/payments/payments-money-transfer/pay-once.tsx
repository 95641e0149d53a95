import { Anchor } from "@mantine/core";
import { useDashboard } from "@/framework/component";
import { canOpen } from "@/framework/elements/api/links/offered";
import { nls } from "./texts";

/** Whoever has just been added can't be paid for some hours: this is the way for those who want to pay now. */
export function PayOnce() {
  const dashboard = useDashboard();
  return (
    canOpen("adhoc-payments") && (
      <Anchor
        component="button"
        type="button"
        size="sm"
        ta="start"
        // A list that it stands in would close before it is pressed.
        onMouseDown={(event) => event.preventDefault()}
        onClick={() => dashboard.loadComponent("adhoc-payments")}
      >
        {nls.payOnce}
      </Anchor>
    )
  );
}
