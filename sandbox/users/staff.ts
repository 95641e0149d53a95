/*
 * Keeps the list of staff for each branch and lets staff view a customer's screens. The callbacks
 * for discarded branches and users keep `lists` free of entries that no longer exist. Saving a
 * branch replaces its whole list after checking every member against the other branches.
 */
import { branches } from "../data/branches";
import { users } from "../data/users";
import { beforeDiscard, findOrRefuse } from "../server/records";
import { refuse, say } from "../server/refusal";
import { by, get, post, put, task } from "../server/resource";
import { lookAs } from "../server/session";
import { listOf } from "../server/shape";
import { stored } from "../server/state";

/** The bank's staff by branch. Each of them works for one branch only. */
const lists = stored(() => new Map([["1004", ["adminmaker", "adminapprover"]]]));
beforeDiscard(branches, ({ id }) => void lists.delete(id));
// Setting a key that the map already has doesn't add an entry, so changing it during the loop is
// fine.
beforeDiscard(users, ({ userName }) => {
  for (const [branch, members] of lists)
    lists.set(
      branch,
      members.filter((member) => member !== userName),
    );
});

export default by(
  ["ADMIN"],
  [
    get("cz/v1/adminCreateMap/adminUserIdRead", ({ user }) => ({
      branchCode: [...lists].find(([, members]) => members.includes(user.userName))?.[0],
    })),
    get("cz/v1/adminCreateMap/{branchCode}", ({ branchCode }) => ({
      branchCode: findOrRefuse(branches, branchCode).id,
      users: (lists.get(branchCode) ?? []).map((userId) => ({ userId })),
    })),
    task(
      "UM_M_AUL",
      "Admin User List",
      put("cz/v1/adminCreateMap/{branchCode}", { users: listOf({ userId: "text" }) }, ({ branchCode, body }) => {
        const members = body.users.map(({ userId }) => userId);
        for (const member of members) {
          if (findOrRefuse(users, member, "userName").segment !== "ADMIN")
            refuse("PERN_AUL_0001", say`${member} isn't one of the bank's staff.`);
          // Skips the branch being saved, so its current staff can be sent again. With the initial
          // list, "adminmaker" is accepted for 1004 but refused for any other branch.
          const other = [...lists].find(([branch, staff]) => branch !== branchCode && staff.includes(member));
          if (other) refuse("PERN_AUL_0002", say`${member} works for branch ${other[0]}.`);
        }
        // Reached only when every member has passed. People left out lose this branch, and an
        // empty list leaves it without staff.
        lists.set(findOrRefuse(branches, branchCode).id, members);
      }),
    ),
    /** Lets the help desk see a customer's screens, but change nothing there. */
    post("helpDeskSession", { userName: "text" }, ({ visit, body }) => {
      const customer = findOrRefuse(users, body.userName, "userName");
      // Checked before `lookAs`, so no key is handed out for viewing a colleague's screens.
      if (customer.segment === "ADMIN") refuse("PERN_HDS_0001", "You can view only customers' screens.");
      return { helpDeskSessionKey: lookAs(customer, visit.session!) };
    }),
    put("helpDeskSession", { helpDeskSessionKey: "text" }, ({ visit, body }) => {
      // Ends the viewing only if the key is the session's current one. Any other key is ignored
      // without an error.
      if (visit.session!.helpDesk?.id === body.helpDeskSessionKey) visit.session!.helpDesk = undefined;
    }),
  ],
);
