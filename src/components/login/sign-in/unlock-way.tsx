import { Anchor } from "@mantine/core";
import { useDashboard } from "@/framework/component";
import { findComponent } from "@/framework/registry";
import { nls } from "@/resources/nls/login-form";

/** For a customer who is locked out, where the bank has a page on which he lets himself in again. */
export default function UnlockWay() {
  const dashboard = useDashboard();
  if (!findComponent("unlock-user-id")) return null;
  return (
    <Anchor component="button" type="button" inherit underline="always" onClick={() => dashboard.loadNamed("unlock-user-id")}>
      {nls.loginForm.labels.unlockUserId}
    </Anchor>
  );
}
