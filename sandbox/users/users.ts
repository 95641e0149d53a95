/*
 * Lets administrators find, create, change, lock, deactivate and delete users, and lock their
 * transaction passwords. Handlers first look the user up through userOf or anotherOf, which limits
 * them to users that the administrator manages, then run their checks, and only then change
 * anything. Each change is wrapped in task, whose code ties it to the approval of requests. Users
 * live in users, their further details are reached through keptOf and recordOf, and deleted users
 * move to formerUsers. Changes that could affect who approves run inside keepDecidable, and
 * sessions are ended after it.
 */
import type { Party } from "../data/parties";
import { preferencesOf } from "../data/party-preferences";
import { lockedTransactionPasswords } from "../data/transaction-passwords";
import {
  changedFields,
  checkUser,
  endSessions,
  keepUser,
  keptOf,
  listedOf,
  recordOf,
  type SentUser,
  toldOf,
  userFields,
  userOf,
  usersFor,
} from "../data/user-records";
import { everyUser, formerUsers, type User, users } from "../data/users";
import { passwordKits } from "../security/data/password-kits";
import { generatePasswords } from "../security/data/password-letters";
import { systemsOf, withdrawPhones } from "../security/devices";
import { keepDecidable, transactions } from "../server/approval";
import { now } from "../server/clock";
import { digits } from "../server/digits";
import { unlock } from "../server/login";
import { properties } from "../server/lookup";
import { discard, findOrRefuse, where } from "../server/records";
import { refuse, say } from "../server/refusal";
import { by, get, post, put, remove, task } from "../server/resource";
import { listOf } from "../server/shape";

/** The users that match an administrator's search. */
const findUsers = (administrator: User, query: URLSearchParams): User[] =>
  where(
    usersFor(administrator).map((user) => ({ ...recordOf(user), user })),
    query,
    { username: ({ username }, wanted) => username.includes(wanted.toLowerCase()) },
    "firstName~",
    "lastName~",
    "emailId~",
    "mobileNumber",
    "partyId",
    { userType: ({ userType }, wanted) => userType.enterpriseRoleId === wanted },
  ).map(({ user }) => user);

/** Finds a user for an action that administrators can't apply to themselves. */
function anotherOf(administrator: User, userId: string): User {
  // The search comes first, so an ID that this administrator doesn't manage is refused as unknown
  // before the comparison with themselves.
  const user = userOf(administrator, userId);
  if (user === administrator) refuse("PERN_UM_0010", "You can't do this for yourself. Please ask another administrator.");
  return user;
}

/** True if a pending request is to create a user with this ID. */
const isAskedFor = (userName: string): boolean =>
  transactions.some(
    ({ taskDTO, approvalDetails, transactionSnapshot }) =>
      taskDTO.id === "UM_M_CRT" &&
      approvalDetails.status === "PENDING_APPROVAL" &&
      String(transactionSnapshot.username).toLowerCase() === userName,
  );

/** Checks a new user, and returns their party. */
function partyOfNew(administrator: User, sent: SentUser): Party {
  // Runs before the checks of the ID and the number of users, so its refusals take precedence. It
  // also finds the party whose limit is needed below.
  const party = checkUser(administrator, sent);
  const userName = sent.username.toLowerCase();
  // Allows 3 to 40 letters, digits, underscores, dots, @ signs and hyphens. The ID is already in
  // lower case: Leela.N is tested and later stored as leela.n, while "ab" is too short.
  if (!/^[\w.@-]{3,40}$/.test(userName)) refuse("PERN_UM_0001", "This user ID contains characters that aren't allowed.");
  // A party without preferences, or without a maximum in them, gets Infinity, which no count
  // reaches. With a maximum of 5, the sixth user is refused, as 5 >= 5. Deleted users don't count,
  // because they have left users.
  const { maximumUsers = Infinity } = preferencesOf(party.id.value) ?? {};
  if (users.filter((other) => other.party === party).length >= maximumUsers)
    refuse("PERN_UM_0014", say`The party can have up to ${maximumUsers} users.`);
  // Looks through everyUser and not just users, as the ID of a deleted user stays taken.
  if (everyUser().some((other) => other.userName === userName))
    refuse("PERN_UM_0002", "Given Username is already present in the underlying identity store");
  return party;
}

/** Checks a change of a user, and returns their party. */
function partyOfChanged(administrator: User, userId: string, sent: SentUser & { version: number }): Party {
  const user = userOf(administrator, userId);
  // The version must be the one that the administrator opened. If the user is at 3 by now, a
  // change based on 2 is refused instead of overwriting the newer details.
  if (sent.version !== keptOf(user).version) refuse("PERN_UM_0011", "Someone else has changed this user. Please open it again.");
  // Both lists are sorted first, so Maker, Checker equals Checker, Maker. If the roles really
  // differ, anotherOf is called just for its refusal: administrators can edit their own details
  // but not their own roles.
  if (sent.applicationRoles.toSorted().join() !== recordOf(user).applicationRoles.toSorted().join()) anotherOf(administrator, userId);
  // The present record goes along so that users can keep what they already have, such as a role
  // that their company can no longer assign.
  return checkUser(administrator, sent, recordOf(user));
}

export default [
  properties("dayoneconfig", {
    BRANCH_LIMIT_PACKAGES_retailuser: "RETAIL_STANDARD~RETAIL_MOBILE~RETAIL_WEB~RETAIL_CAREFUL",
    BRANCH_GLOBAL_LIMIT_PACKAGES_retailuser: "",
    BRANCH_LIMIT_PACKAGES_corporateuser: "CORPORATE_STANDARD",
    BRANCH_GLOBAL_LIMIT_PACKAGES_corporateuser: "",
  }),
  /** Administrators can read the users that they manage. All others can only read themselves. */
  get("users/{userId}", ({ user, userId }) => {
    // The ending ADMIN covers both the bank's staff and company administrators. For all others the
    // search runs over a list that holds only themselves, so any other ID is reported as not
    // found.
    const record = user.segment.endsWith("ADMIN") ? userOf(user, userId) : findOrRefuse([user], userId, "userName");
    return { userDTO: { ...toldOf(record), ...systemsOf(record) } };
  }),
  by(
    ["ADMIN", "CORPADMIN"],
    [
      get("users", ({ user, query }) => ({ userDTOList: findUsers(user, query).map(toldOf) })),
      get("users?isAccessSetupCheckRequired=true", ({ user, query }) => ({ userDTOList: findUsers(user, query).map(listedOf) })),
      get("users?userGroup=Administrator", ({ user }) => ({
        userDTOList: usersFor(user)
          .filter(({ segment }) => segment === "ADMIN")
          .map(toldOf),
      })),
      get("users/{userId}/availability", ({ userId }) => {
        // The ID is put in lower case before the prefix is cut off, so ADMIN_Leela.N becomes
        // leela.n as well.
        const wanted = userId.toLowerCase().replace(/^admin_/, ""); // the bank's own layer adds this prefix for staff
        // An ID also counts as taken while a request to create it is pending, although no such
        // user exists yet.
        return { exists: everyUser().some(({ userName }) => userName === wanted) || isAskedFor(wanted) };
      }),

      task(
        "UM_M_CRT",
        "User Create",
        post("users", userFields, ({ user: administrator, body }) => {
          const party = partyOfNew(administrator, body);
          // A bare user with starting values; keepUser then applies what the request says. The
          // code for the first sign-in comes from the letter made by generatePasswords, not from
          // the digits set here.
          const user: User = {
            userName: body.username.toLowerCase(),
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
            createdOn: now().toISOString(),
            preferences: { operativeAccount: [], otpDeliveryMode: "SMS" },
          };
          // The details are applied before the user joins the list, so nobody finds a user without
          // them. The letter comes last, and "New" is the print status under which staff find it.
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
            ...changedFields,
            version: "number",
            deviceDeregistrationListOS: listOf("text"),
            pushTokenDegistrationListOS: listOf("text"),
          },
          ({ user: administrator, userId, body }) => {
            const user = userOf(administrator, userId);
            // Takes out the version and the two lists of phones, which steer this request and
            // aren't details of the user to keep. The check below still gets the whole body, since
            // it compares the version.
            const { version: _, deviceDeregistrationListOS, pushTokenDegistrationListOS, ...sent } = body;
            const party = partyOfChanged(administrator, userId, body);
            keepDecidable(administrator, () => {
              user.party = party;
              keepUser(user, sent);
            });
            // Comes after the change, so that a refused change leaves the user's phones
            // registered.
            withdrawPhones(user, deviceDeregistrationListOS, pushTokenDegistrationListOS);
          },
        ),
      ),
      task(
        "UM_M_LCK",
        "Lock User",
        post("users/{userId}/lock", { "lockReason?": "text" }, ({ user: administrator, userId, body }) => {
          const user = anotherOf(administrator, userId);
          keepDecidable(administrator, () => {
            user.locked = true;
          });
          // Recorded only once the lock has been accepted. A missing reason is kept as an empty
          // text, and MANUAL marks a lock set by an administrator.
          Object.assign(keptOf(user), { lockReason: body.lockReason ?? "", lockType: "MANUAL" });
          // Makes the lock reach a user who is signed in at this moment, not just the next attempt
          // to sign in.
          endSessions(user);
        }),
        { single: true },
      ),
      task(
        "UM_M_ULK",
        "Unlock User",
        post("users/{userId}/unlock", ({ user, userId }) => unlock(userOf(user, userId))),
        { single: true },
      ),
      task(
        "UM_M_RVK",
        "Deactivate User",
        post("users/{userId}/revoke", { "deleteReason?": "text" }, ({ user: administrator, userId, body }) => {
          // Uses anotherOf, as administrators who deactivated themselves could no longer sign in
          // to undo it.
          const user = anotherOf(administrator, userId);
          keepDecidable(administrator, () => {
            user.revoked = true;
          });
          keptOf(user).deleteReason = body.deleteReason;
          endSessions(user);
        }),
        { single: true },
      ),
      task(
        "UM_M_GRT",
        "Activate User",
        post("users/{userId}/grant", ({ user, userId }) => {
          userOf(user, userId).revoked = false;
        }),
        { single: true },
      ),
      task(
        "UM_M_DEL",
        "Delete User",
        remove("users", { userIdList: listOf("text") }, ({ user: administrator, body: { userIdList } }) => {
          // Finds everyone before anyone is removed, so a single unknown ID, or the
          // administrator's own, refuses the whole list and nobody is deleted.
          const gone = userIdList.map((userId) => anotherOf(administrator, userId));
          // A deletion is refused here if a workflow still needs one of the users. Sessions end
          // only afterwards, so a refusal signs nobody out.
          keepDecidable(administrator, () => {
            // Moves each user from one list to the other. Keeping them in formerUsers reserves
            // their ID and lets requests that they made still be approved.
            for (const { userName } of gone) formerUsers.push(discard(users, userName, "userName"));
          });
          gone.forEach(endSessions);
        }),
      ),

      /** The types of users that users with this role can create. */
      get("rolePreferences/{roleId}", {
        rolePreferencesList: ["administrator", "corporateuser", "retailuser"].map((preferenceId) => ({ preferenceId, value: "Y" })),
      }),
      get("cz/v1/credentials/searchUser?userId={userId}", ({ user, userId }) => ({
        userId,
        lockFlag: lockedTransactionPasswords.has(userOf(user, userId)),
        referenceNo: passwordKits.find(({ userAllocated }) => userAllocated === userId)?.passwordRefNumber,
      })),
      task(
        "UM_M_TPL",
        "Transaction Password Status",
        /** The request has no body: everything is in the address. */
        put("cz/v1/credentials/lockUnlockTxnPin?userId={userId}&status={status}", ({ user: administrator, userId, status }) => {
          const user = userOf(administrator, userId);
          // Y locks and any other status unlocks. Repeating either does no harm, since the set
          // holds a user once and ignores the removal of one it doesn't hold. It holds the user
          // object and not the ID, so readers must look the user up first, as searchUser does.
          if (status === "Y") lockedTransactionPasswords.add(user);
          else lockedTransactionPasswords.delete(user);
        }),
        {
          single: "cz/v1/credentials/lockUnlockTxnPin?userId={userId}",
        },
      ),
    ],
  ),
];
