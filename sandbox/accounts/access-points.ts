/*
 * Shows which access points a user has switched on, and stores the choice per user. Only those
 * switched off are kept, so a user without an entry has all of them on.
 */
import type { User } from "../data/users";
import { get, own, put, task } from "../server/resource";
import { listOf } from "../server/shape";
import { stored } from "../server/state";

/** The access points that each user has switched off, e.g. `APMOBAPP`. */
const closed = stored(() => new Map<User, string[]>());

/**
 * Reported as the access point of the current session, whatever the user has switched off.
 */
const inUse = "APINTERNET";

export default own([
  get("cz/v1/accessPointDetails", ({ user }) => ({
    accessPoints: [inUse, "APMOBAPP", "APMOBRESP", "APSOFTTOKEN"].map((accessPointId) => ({
      accessPointId,
      status: !closed.get(user)?.includes(accessPointId),
      currentLoggedIn: accessPointId === inUse,
    })),
  })),
  task(
    "UM_N_APD",
    "Access Point Details",
    [
      put(
        "cz/v1/accessPointDetails",
        { accessPoints: listOf({ accessPointId: "text", status: "flag", currentLoggedIn: "flag" }) },
        ({ user, body }) => {
          // Replaces the user's earlier list, so an access point missing from the body counts as
          // switched on again.
          closed.set(
            user,
            body.accessPoints.filter(({ status }) => !status).map(({ accessPointId }) => accessPointId),
          );
        },
      ),
    ],
    { approval: false },
  ),
]);
