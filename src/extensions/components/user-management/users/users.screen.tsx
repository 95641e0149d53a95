import { usersScreen } from "@/components/user-management/users/users-screen";
import type { DashboardContext } from "@/framework/dashboard-context";
import type { Action } from "@/framework/elements/api/display/action";
import type { User } from "@/records/users";
import { nls } from "../user-search-list.texts";
import { CredentialRows } from "./credential-rows";

/** The action that leads staff to locking or unlocking a user's transaction password, which users of this bank have in addition. */
const transactionPassword = (user: User, dashboard: DashboardContext): Action => ({
  label: nls.header.locktxn,
  onClick: (): Promise<void> => dashboard.loadComponent("txn-password-access", { user }),
});

export default usersScreen(nls.header, transactionPassword, ({ username }) => <CredentialRows username={username} />);
