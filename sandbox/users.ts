/*
 * Lets administrators look up, create, change, lock, deactivate and delete users, and lock their
 * transaction passwords. Handlers that act on one existing user find it through `userOf`, which
 * searches just the users that `usersFor` gives the administrator. The handlers change the shared
 * `users` list, the records behind `keptOf` and the set of locked transaction passwords. They make
 * their own checks before their first change, so a refusal there leaves everything as it was. The
 * `shows` callbacks describe the user as the task would leave it, without changing anything.
 */
import { preferencesOf } from "./data/party-preferences";
import { generatePasswords } from "./data/password-letters";
import { lockedTransactionPasswords } from "./data/transaction-passwords";
import { checkUser, endSessions, keepUser, keptOf, recordOf, userFields, usersFor } from "./data/user-records";
import { type User, users } from "./data/users";
import { systemsOf, withdrawPhones } from "./devices";
import { digits } from "./server/digits";
import { unlock } from "./server/login";
import { one, where } from "./server/records";
import { refuse } from "./server/refusal";
import { by, get, post, put, remove, task } from "./server/resource";
import { listOf } from "./server/shape";

/**
 * Searching `usersFor` instead of `users` keeps an administrator from reaching a user outside
 * their scope by typing the ID.
 */
const userOf = (administrator: User, userId: string) => one(usersFor(administrator), userId, "userName");
/**
 * Compares the objects themselves, so both must come from the same `users` entries. Call it before
 * the first change, because `refuse` ends the handler.
 */
const notOneself = (administrator: User, user: User) =>
  user === administrator && refuse("PERN_UM_0010", "You can't do this to yourself: another administrator has to.");

/** An approver sees whom it is about. */
const shown = (userId: string) => recordOf(one(users, userId, "userName"));

/**
 * In the list filter, a wanted username may match anywhere in the ID. It's lowercased first
 * because IDs are created in lower case.
 */
export default by(
  ["ADMIN", "CORPADMIN"],
  [
    get("users", ({ user, query }) => ({
      userDTOList: where(
        usersFor(user).map(recordOf),
        query,
        { username: ({ username }, wanted) => username.includes(wanted.toLowerCase()) },
        "firstName~",
        "lastName~",
        "emailId~",
        "mobileNumber",
        "partyId",
        { userType: ({ userType }, wanted) => userType.enterpriseRoleId === wanted },
      ),
    })),
    get("users?userGroup=Administrator", ({ user }) => ({
      userDTOList: usersFor(user)
        .filter(({ segment }) => segment === "ADMIN")
        .map(recordOf),
    })),
    get("users/{userId}", ({ user, userId }) => {
      // What `systemsOf` returns is spread last, so it wins if both have a member of the same
      // name.
      const found = userOf(user, userId);
      return { userDTO: { ...recordOf(found), ...systemsOf(found) } };
    }),
    get("users/{userId}/availability", ({ userId }) => ({ exists: users.some(({ userName }) => userName === userId.toLowerCase()) })),

    task(
      "UM_M_CRT",
      "User Create",
      post("users", userFields, ({ user: administrator, body }) => {
        const party = checkUser(administrator, body);
        // The comparison below is exact, so "Asha" and "asha" must become the same ID before it.
        const userName = body.username.toLowerCase();
        // Allows 3 to 40 word characters, dots, at signs and hyphens: "al" is refused, "al.k"
        // passes.
        if (!/^[\w.@-]{3,40}$/.test(userName)) refuse("PERN_UM_0001", "This user ID has characters that aren't allowed.");
        // Without preferences, or without a maximum in them, the limit is infinite and the next
        // check never refuses.
        const { maximumUsers = Infinity } = preferencesOf(party.id.value) ?? {};
        // The new user isn't in the list yet, hence `>=`. With a maximum of 5, a party with 4
        // users gets its fifth, and one with 5 is refused.
        if (users.filter((other) => other.party === party).length >= maximumUsers)
          refuse("PERN_UM_0014", `The party may have no more than ${maximumUsers} users.`);
        // Looks at all users, not just those this administrator can see, since an ID must be
        // unique across the bank.
        if (users.some((other) => other.userName === userName))
          refuse("PERN_UM_0002", "Given Username is already present in the underlying identity store");
        // Each new user starts in the segment RETAIL with empty names and roles. The sent details
        // are handed to `keepUser` afterwards.
        const user: User = {
          userName,
          password: digits(20),
          tpin: digits(20),
          segment: "RETAIL",
          firstName: "",
          lastName: "",
          party,
          roles: [],
          questions: [],
          locked: false,
          firstLoginFlowDone: false,
          lastLoginTime: "",
          createdOn: new Date().toISOString(),
          preferences: { operativeAccount: [], otpDeliveryMode: "SMS" },
        };
        // Runs before the user joins the list, so if it throws, no half-filled user stays behind.
        keepUser(user, body);
        users.push(user);
        generatePasswords(user, "New");
      }),
    ),
    task(
      "UM_M_UPD",
      "Update User",
      put(
        "users/{userId}",
        {
          ...userFields,
          version: "number",
          deviceDeregistrationListOS: listOf("text"),
          pushTokenDegistrationListOS: listOf("text"),
        },
        ({ user: administrator, userId, body }) => {
          const user = userOf(administrator, userId);
          // Takes out the members that only updates have, so that `checkUser` and `keepUser` get
          // the same fields as on creation.
          const { version, deviceDeregistrationListOS, pushTokenDegistrationListOS, ...sent } = body;
          // Guards against overwriting someone else's change: if the form was opened at version 3
          // and the record is now at 4, the update is refused.
          if (version !== keptOf(user).version) refuse("PERN_UM_0011", "Somebody else has changed this user meanwhile. Open it again.");
          // Administrators may edit their own details but not their own roles. Sorted copies are
          // compared, so sending the same roles in another order isn't a change.
          if (sent.applicationRoles.toSorted().join() !== recordOf(user).applicationRoles.toSorted().join())
            notOneself(administrator, user);
          // `checkUser` runs before the assignment, so a refusal leaves the old party in place.
          user.party = checkUser(administrator, sent);
          keepUser(user, sent);
          withdrawPhones(user, deviceDeregistrationListOS, pushTokenDegistrationListOS);
        },
      ),
    ),
    task(
      "UM_M_LCK",
      "Lock User",
      post("users/{userId}/lock", { "lockReason?": "text" }, ({ user: administrator, userId, body }) => {
        const user = userOf(administrator, userId);
        notOneself(administrator, user);
        user.locked = true;
        // A missing reason is stored as an empty text, which also replaces the reason of an
        // earlier lock.
        Object.assign(keptOf(user), { lockReason: body.lockReason ?? "", lockType: "MANUAL" });
        // Setting the flag doesn't touch sessions that are already open, so they are ended
        // separately.
        endSessions(user);
      }),
      { shows: ({ userId, body }) => ({ ...shown(userId), lockStatus: "LOCK", lockReason: body.lockReason }), single: true },
    ),
    task(
      "UM_M_ULK",
      "Unlock User",
      post("users/{userId}/unlock", ({ user, userId }) => unlock(userOf(user, userId))),
      { shows: ({ userId }) => ({ ...shown(userId), lockStatus: "UNLOCK", lockReason: "" }), single: true },
    ),
    task(
      "UM_M_RVK",
      "Deactivate User",
      post("users/{userId}/revoke", { "deleteReason?": "text" }, ({ user: administrator, userId, body }) => {
        const user = userOf(administrator, userId);
        notOneself(administrator, user);
        // The user stays in the list, so the ID remains taken and still counts towards the party's
        // maximum.
        user.revoked = true;
        keptOf(user).deleteReason = body.deleteReason;
        endSessions(user);
      }),
      { shows: ({ userId, body }) => ({ ...shown(userId), deleteStatus: true, deleteReason: body.deleteReason }), single: true },
    ),
    task(
      "UM_M_GRT",
      "Activate User",
      post("users/{userId}/grant", ({ user, userId }) => {
        // Clears only the flag. Sessions that were ended on deactivation don't come back.
        userOf(user, userId).revoked = false;
      }),
      { shows: ({ userId }) => ({ ...shown(userId), deleteStatus: false, deleteReason: "" }), single: true },
    ),
    task(
      "UM_M_DEL",
      "Delete User",
      remove("users", { userIdList: listOf("text") }, ({ user: administrator, body: { userIdList } }) => {
        const gone = userIdList.map((userId) => userOf(administrator, userId));
        // Checks the whole selection in a loop of its own, so that an administrator's own ID in
        // third place doesn't leave the first two users already deleted.
        for (const user of gone) notOneself(administrator, user);
        for (const user of gone) {
          endSessions(user);
          users.splice(users.indexOf(user), 1);
        }
      }),
      { shows: ({ body }) => shown(body.userIdList[0]) },
    ),

    get("cz/v1/credentials/searchUser?userId={userId}", ({ user, userId }) => ({
      userId,
      lockFlag: lockedTransactionPasswords.has(userOf(user, userId)),
    })),
    task(
      "UM_M_TPL",
      "Transaction Password Status",
      put(
        "cz/v1/credentials/lockUnlockTxnPin",
        {
          userId: "text",
          status: "text",
          firstName: "text",
          "lastName?": "text",
          "mobileNo?": "text",
          "email?": "text",
          "partyId?": "text",
        },
        ({ user: administrator, body: { userId, status } }) => {
          const user = userOf(administrator, userId);
          // Only "Y" locks, and any other text unlocks. Repeating either has no further effect.
          // The other fields sent aren't used here.
          if (status === "Y") lockedTransactionPasswords.add(user);
          else lockedTransactionPasswords.delete(user);
        },
      ),
      { shows: ({ body }) => ({ ...shown(body.userId), lockFlag: body.status === "Y" }), single: true },
    ),
  ],
);
