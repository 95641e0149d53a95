/*
 * Shows whose transaction password it is and whether it's locked. The badge counts locked as
 * "bad", even if the user locked it on purpose.
 */
import { Rows } from "@/framework/elements/api/display/rows";
import { StatusBadge } from "@/framework/elements/api/display/status-badge";
import type { PasswordStatus } from "./model";
import { nls } from "./texts";

export const LockStatus = ({ userId, locked }: PasswordStatus) => (
  <Rows
    rows={[
      { label: nls.userID, value: userId },
      {
        label: nls.status,
        value: <StatusBadge kind={locked ? "bad" : "good"}>{locked ? nls.locked : nls.unlocked}</StatusBadge>,
      },
    ]}
  />
);
