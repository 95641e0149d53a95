import { usersScreen } from "@/components/user-management/users/users-screen";
import type { DashboardContext } from "@/framework/dashboard-context";
import type { Action } from "@/framework/elements/api/display/action";
import type { User } from "@/records/users";
import { nls } from "../user-search-list.texts";
import { CredentialRows } from "./credential-rows";

/** The bank's users have a transaction password, too, which staff lock and unlock. */
const transactionPassword = (user: User, dashboard: DashboardContext): Action => ({
  label: nls.header.locktxn,
  onClick: (): Promise<void> => dashboard.loadComponent("txn-password-access", { user }),
});

export default usersScreen(nls.header, transactionPassword, ({ username }) => <CredentialRows username={username} />);
