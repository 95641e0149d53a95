/*
 * Lets administrators switch Brimdigital on or off for the whole bank and change the status of
 * single company users. Each request for a user first goes through `ofCompany`, whose result is
 * the key under which the status is stored and read.
 */
import { active, brimdigital, statusOf } from "../data/brimdigital";
import { users } from "../data/users";
import { refuse } from "../server/refusal";
import { by, get, post, put, remove, task } from "../server/resource";
import { oneOf } from "../server/shape";

/** A user's status after each kind of change. */
const outcomes = { RESET: active, UNBLOCK: active, UNPAUSE: active, BLOCK: "Blocked", PAUSE: "Paused" };

function ofCompany(userName: string): string {
  const user = users.find((one) => one.userName === userName.toLowerCase());
  // An unknown name and a user outside the company segments get the same answer. The name is
  // compared in lower case, and the stored spelling is returned, so each user has only one key.
  if (!user?.segment.startsWith("CORP")) return refuse("PERN_BRD_0003", "No company has a user with this name.", 404);
  return user.userName;
}

export default by(
  ["ADMIN"],
  [
    get("cz/v1/brimdigital/getGlobalStatus", () => ({ status: { result: "SUCCESSFUL" }, regstatus: String(brimdigital.enabled) })),
    task(
      "BD_M_GLB",
      "Brimdigital Global Config",
      post("cz/v1/brimdigital/toggleStatus?status={status}", ({ status }) => {
        // Without this check, any text other than "true" would switch the service off.
        if (!["true", "false"].includes(status)) refuse("PERN_BRD_0004", "Please select Enable/Disable");
        brimdigital.enabled = status === "true";
      }),
      { single: "cz/v1/brimdigital/toggleStatus" },
    ),
    get("cz/v1/brimdigital/users/{userName}", ({ userName }) => ({ userStatus: statusOf(ofCompany(userName)) })),
    task(
      "BD_M_STS",
      "Status Update BrimDigital User",
      put(
        "cz/v1/brimdigital/users/{userName}",
        { status: oneOf("RESET", "BLOCK", "UNBLOCK", "PAUSE", "UNPAUSE") },
        ({ userName, body: { status } }) => {
          const name = ofCompany(userName);
          // UNBLOCK and UNPAUSE both lead to the active status, so both are refused for an active
          // user, as BLOCK is for a blocked one. RESET can be repeated.
          if (statusOf(name) === outcomes[status] && status !== "RESET") refuse("PERN_BRD_0005", "The user already has this status.");
          brimdigital.users.set(name, outcomes[status]);
        },
      ),
    ),
    task(
      "BD_M_REV",
      "Revoke BrimDigital User",
      remove("cz/v1/brimdigital/users/{userName}", ({ userName }) => void brimdigital.users.set(ofCompany(userName), "Revoked")),
    ),
  ],
);
