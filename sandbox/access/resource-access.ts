/*
 * Serves reading, creating, changing and deleting the records that say which attributes, and which
 * tasks on them, a party or one of its users may reach in a module. Each route first turns the
 * administrator and the address into a `Whose`, then passes it to `read`, `create`, `change` or
 * `take`. Sent access goes through `checked`, and existing records are fetched through `kept`,
 * before the shared `attributeAccess` array is touched, so a refusal leaves it as it was. A
 * party's record has to exist before one can be stored for its users.
 */
import { partyFor } from "../data/parties";
import { usersFor } from "../data/user-records";
import type { User } from "../data/users";
import { digits } from "../server/digits";
import { enumeration } from "../server/lookup";
import { findOrRefuse } from "../server/records";
import { refuse, say } from "../server/refusal";
import { by, get, post, put, remove, task } from "../server/resource";
import { listOf, oneOf, wholeRecord } from "../server/shape";
import { sharedWithStaff } from "./account-access";
import {
  type AccessModule,
  type AttributeAccess,
  accessModules,
  accessOf,
  attributeAccess,
  availableTo,
  type Inclusion,
  moduleCodes,
  moduleNamed,
  owned,
  reached,
} from "./data/resource-access";

/** The party or user whose access it is. */
interface Whose {
  partyId: string;
  /**
   * Undefined means that the access is the party's own, not a user's.
   */
  user?: User;
}

/**
 * Both parts can be missing, which means the administrator's own party.
 */
interface Address {
  partyId?: string;
  userId?: string;
}

/**
 * The party is taken from the address if given, else from the named user, else from the
 * administrator. The user is looked up only among `usersFor(administrator)`, and the party goes
 * through `partyFor` in all three cases.
 */
function whoseIs(administrator: User, { partyId, userId }: Address): Whose {
  const user = userId === undefined ? undefined : findOrRefuse(usersFor(administrator), userId, "userName");
  return { user, partyId: partyFor(administrator, partyId ?? (user ?? administrator).party.id.value).id.value };
}

/**
 * The single stored flag `growing` goes out under two names: as the boolean `partyLevelAccess` for
 * a user, and as "AUTO" or "MANUAL" for a party.
 */
const recordOf = ({ id, module, partyId, user, growing, version }: AttributeAccess) => ({
  id,
  version,
  module,
  partyId,
  accessLevel: user ? "USER" : "PARTY",
  attributeInclusionList: reached(module, partyId, user),
  ...(user ? { userId: user.userName, partyLevelAccess: growing } : { futureAttributeAccess: growing ? "AUTO" : "MANUAL" }),
});

/** The stored access, and everything that access can be given to. */
function read({ partyId, user }: Whose, module: AccessModule) {
  const access = accessOf(module, partyId, user);
  const owners = owned[module](partyId);
  // Without a stored record, `attributeAccess` is undefined, but the attributes on offer are still
  // listed so that access can be set up.
  return {
    attributeAccess: access && recordOf(access),
    attributes: availableTo(module, partyId, user).map(({ attributeId, taskIds }) => ({
      ...findOrRefuse(owners, attributeId, "attributeId"),
      taskIds,
    })),
  };
}

/**
 * The `id`, `partyId` and `accessLevel` in a body don't decide whose record is written. That comes
 * from the address, through `whoseIs`.
 */
const common = {
  "version?": "number",
  "id?": "text",
  module: oneOf(...moduleCodes),
  partyId: "text",
  accessLevel: oneOf("PARTY", "USER"),
  attributeInclusionList: listOf(wholeRecord({ attributeId: "text", "attributeInclusionId?": "text", taskIds: listOf("text") })),
} as const;
const ofParty = wholeRecord({ ...common, futureAttributeAccess: oneOf("AUTO", "MANUAL") });
const ofUser = wholeRecord({ ...common, userId: "text", partyLevelAccess: "flag" });

/**
 * Covers both body shapes: `futureAttributeAccess` comes from the party routes, `partyLevelAccess`
 * from the user routes.
 */
interface Sent {
  version?: number;
  module: AccessModule;
  attributeInclusionList: Inclusion[];
  futureAttributeAccess?: "AUTO" | "MANUAL";
  partyLevelAccess?: boolean;
}

/** Checks the access that was sent, and returns it as the bank stores it. Refused if it includes anything that isn't available. */
function checked({ partyId, user }: Whose, { module, attributeInclusionList, ...sent }: Sent) {
  if (user && !accessOf(module, partyId)) refuse("PERN_RAC_0001", "Party Resource Access is not maintained for the Party");
  const offered = availableTo(module, partyId, user);
  // One task that isn't on offer refuses the whole request. If T1 and T2 are offered for an
  // attribute and T1 and T3 are sent, T3 causes the refusal.
  for (const { attributeId, taskIds } of attributeInclusionList)
    if (taskIds.some((id) => !findOrRefuse(offered, attributeId, "attributeId").taskIds.includes(id)))
      refuse("PERN_RAC_0002", say`The party itself has no such access to ${attributeId}.`);
  // A new inclusion ID is placed before the spread, so an ID that was sent replaces it. For
  // `growing`, `===` binds tighter than `??`: a `partyLevelAccess` of false stays false, and the
  // comparison with "AUTO" counts only when that flag is missing.
  return {
    inclusions: attributeInclusionList.map((inclusion) => ({ attributeInclusionId: digits(8), ...inclusion })),
    growing: sent.partyLevelAccess ?? sent.futureAttributeAccess === "AUTO",
    offered,
  };
}

function create(whose: Whose, sent: Sent): void {
  // Keeps at most one record for each combination of module, party and user.
  if (accessOf(sent.module, whose.partyId, whose.user)) refuse("PERN_RAC_0003", "Access is already set up. Please open it again.");
  // `checked` runs while the new record is being built, so nothing is pushed if it refuses.
  attributeAccess.push({ id: digits(8), module: sent.module, ...whose, ...checked(whose, sent), version: 1 });
}

/** Finds an access record. Refused if it belongs to another party or user than the address names. */
function kept({ partyId, user }: Whose, accessId: string): AttributeAccess {
  const access = findOrRefuse(attributeAccess, accessId);
  // A party's address has no user, so it can't reach a user's record by its ID, and a user's
  // address can't reach the party's.
  return access.partyId === partyId && access.user === user ? access : refuse("PERN_RAC_0004", "This access belongs to someone else.", 403);
}

function change(whose: Whose, accessId: string, sent: Sent): void {
  const access = kept(whose, accessId);
  // If two administrators open version 3, the first to save makes it 4, and the second, still
  // sending 3, is refused.
  if (sent.version !== access.version) refuse("PERN_RAC_0005", "Someone else has changed this access. Please open it again.");
  // The stored module overrides the sent one, so a change can't move a record to another module.
  Object.assign(access, checked(whose, { ...sent, module: access.module }), { version: access.version + 1 });
}

/** If a party loses access, its users lose it, too. */
function take(whose: Whose, accessId: string): void {
  const { module, partyId, user } = kept(whose, accessId);
  // For a party, `user` is undefined and the last condition is falsy, so the party's record and
  // those of its users in this module all go. For a user, the records of others are kept.
  const left = attributeAccess.filter((other) => other.module !== module || other.partyId !== partyId || (user && other.user !== user));
  // Replaces the contents in place, because other modules hold this same array.
  attributeAccess.splice(0, attributeAccess.length, ...left);
}

/**
 * The `me/party` routes pass an empty address, so they act on the administrator's own party, and
 * they offer no deletion.
 */
export default [
  enumeration("accessModule", Object.fromEntries(moduleCodes.map((code) => [code, accessModules[code].description]))),
  by(
    ["ADMIN", "CORPADMIN"],
    [
      task(
        "AC_M_PRA",
        "Party Resource Access",
        [
          get("parties/{partyId}/preferences/attributeAccess", ({ user, partyId, query }) =>
            read(whoseIs(user, { partyId }), moduleNamed(query.get("module"))),
          ),
          post("parties/{partyId}/preferences/attributeAccess", ofParty, ({ user, partyId, body }) =>
            create(whoseIs(user, { partyId }), body),
          ),
          put("parties/{partyId}/preferences/attributeAccess/{accessId}", ofParty, ({ user, partyId, accessId, body }) =>
            change(whoseIs(user, { partyId }), accessId, body),
          ),
          remove("parties/{partyId}/preferences/attributeAccess/{accessId}", ({ user, partyId, accessId }) =>
            take(whoseIs(user, { partyId }), accessId),
          ),
          by(
            ["CORPADMIN"],
            [
              get("me/party/attributeAccess", ({ user, query }) => read(whoseIs(user, {}), moduleNamed(query.get("module")))),
              post("me/party/attributeAccess", ofParty, ({ user, body }) => create(whoseIs(user, {}), body)),
              put("me/party/attributeAccess/{accessId}", ofParty, ({ user, accessId, body }) => change(whoseIs(user, {}), accessId, body)),
            ],
          ),
        ],
        sharedWithStaff,
      ),
      task(
        "AC_M_URA",
        "User Resource Access",
        [
          get("users/{userId}/attributeAccess?partyId={partyId}", ({ user, userId, partyId, query }) =>
            read(whoseIs(user, { userId, partyId }), moduleNamed(query.get("module"))),
          ),
          post("users/{userId}/attributeAccess", ofUser, ({ user, userId, body }) => create(whoseIs(user, { userId }), body)),
          put("users/{userId}/attributeAccess/{accessId}", ofUser, ({ user, userId, accessId, body }) =>
            change(whoseIs(user, { userId }), accessId, body),
          ),
          remove("users/{userId}/attributeAccess/{accessId}", ({ user, userId, accessId }) => take(whoseIs(user, { userId }), accessId)),
        ],
        { single: true },
      ),
    ],
  ),
];
