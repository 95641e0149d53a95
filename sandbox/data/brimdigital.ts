import { refuse } from "../server/refusal";
import { stored } from "../server/state";
import type { User } from "./users";

/** The status of the app through which companies' users sign in: for all of them, and for each user whose status was ever changed. */
export const brimdigital = stored(() => ({ enabled: true, users: new Map<string, string>() }));

export const active = "Active";
export const statusOf = (userName: string): string => brimdigital.users.get(userName) ?? active;

export function checkBrimdigital(user: User): void {
  const { userName } = user;
  if (!brimdigital.enabled) refuse("PERN_BRD_0001", "Brimdigital isn't available right now.", 401);
  if (statusOf(userName) !== active) refuse("PERN_BRD_0002", "Your access to Brimdigital is closed. Please contact your branch.", 401);
}
