import { Anchor } from "@mantine/core";
import { useDashboard } from "@/framework/component";
import { findComponent } from "@/framework/registry";
import { nls } from "@/resources/nls/login-form";

/** A link for locked customers to unlock their user ID, if the bank has a page for that. */
export default function UnlockWay() {
  const dashboard = useDashboard();
  if (!findComponent("unlock-user-id")) return null;
  return (
    <Anchor component="button" type="button" inherit underline="always" onClick={() => dashboard.loadNamed("unlock-user-id")}>
      {nls.loginForm.labels.unlockUserId}
    </Anchor>
  );
}
