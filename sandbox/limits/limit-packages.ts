/*
 * Lets administrators read and maintain limit packages, which tie tasks or task groups to limits
 * from a first day on. What is sent passes through `linkagesOf`, which swaps each sent limit for
 * the bank's own record, and then through `check`, which compares targets and dates. An update
 * hands both of them the saved linkages, so that old entries aren't held to the rules for new
 * ones. Reads are filtered by `mayRead`, while updates and deletions go through `ownPackage`. All
 * of them work on the shared `limitPackages` array.
 */
import { dayInWords } from "../data/dates";
import { partyPreferences } from "../data/party-preferences";
import { segments } from "../data/roles";
import { taskGroups } from "../data/task-groups";
import { tasks } from "../data/tasks";
import { type User, users } from "../data/users";
import { today } from "../server/clock";
import { properties } from "../server/lookup";
import { findOrRefuse, where } from "../server/records";
import { refuse, say } from "../server/refusal";
import { by, get, post, put, remove, task } from "../server/resource";
import { listOf, oneOf, recordOf, type Shaped } from "../server/shape";
import { systemRules } from "../sign-in/data/login-steps";
import {
  assignedTo,
  assignedToParty,
  boundLimit,
  countsAtOnce,
  firstDay,
  isOver,
  type LimitPackage,
  type Linkage,
  limitPackages,
  named,
  packageChanges,
  packageOf,
} from "./data/limit-packages";
import { isKeptBy, isKnownTo, type Limit } from "./data/limits";

const takes = {
  key: { id: "text", "determinantValue?": "text" },
  description: "text",
  currency: "text",
  accessPointGroupType: oneOf("SINGLE", "GROUP", "GLOBAL"),
  accessPointValue: "text",
  assignableToList: listOf({ key: { type: oneOf("ROLE"), value: "text" } }),
  targetLimitLinkages: listOf({
    target: { value: "text", "name?": "text", type: { id: oneOf("TASK", "TASK_GROUP"), name: "text" } },
    effectiveDate: "date",
    "expiryDate?": "date",
    limits: listOf(recordOf<Limit & { limitId: string }>("limitId", "limitType", "limitName", "limitDescription", "currency")),
  }),
} as const;

type Sent = Shaped<typeof takes>;

/** The linkages of a package as the bank stores them. Only the IDs of the sent limits are used, all other data is the bank's own. */
function linkagesOf({ currency, targetLimitLinkages }: Sent, kept: Linkage[] = []): Linkage[] {
  return targetLimitLinkages.map(({ target, effectiveDate, expiryDate, limits: sent }) => {
    // A target that the package already has isn't looked up again, so a saved linkage can be sent
    // back even if its task is no longer listed.
    if (!kept.some((known) => known.target.value === target.value))
      findOrRefuse<{ id: string }>(target.type.id === "TASK" ? tasks : taskGroups, target.value);
    const bound = sent.map(({ limitId }) => boundLimit(limitId));
    // An empty list of limits is refused here as well, since `some` finds nothing in it.
    if (!bound.some(({ limitType }) => limitType === "PER"))
      refuse("PERN_LIM_0030", "Please assign either daily or monthly cumulative limit for each Transaction/Transaction group.");
    // The periodicity is part of the kind: "PER DAILY" and "PER MONTHLY" can stand together, but
    // two "PER DAILY" leave a set of 1 for 2 limits and are refused.
    if (new Set(bound.map(({ limitType, periodicity }) => `${limitType} ${periodicity}`)).size < bound.length)
      refuse("PERN_LIM_0031", "A transaction can have one limit of each kind.");
    if (bound.some((limit) => limit.currency !== currency)) refuse("PERN_LIM_0032", "All limits in a package must be in its currency.");
    return { target: { value: target.value, type: target.type }, effectiveDate, expiryDate, limits: bound };
  });
}

/**
 * The target and the first day identify a linkage. The expiry date and the limits don't count, so
 * a linkage with a new end date is still the same one. "2027-03-17T09:00" and "2027-03-17" are the
 * same day.
 */
const isSame = (a: Linkage) => (b: Linkage) =>
  a.target.value === b.target.value &&
  a.target.type.id === b.target.type.id &&
  a.effectiveDate.slice(0, 10) === b.effectiveDate.slice(0, 10);

/**
 * On creation `kept` is empty, so each linkage has to meet the rules for dates. On an update only
 * the new ones do.
 */
function check({ targetLimitLinkages }: Pick<LimitPackage, "targetLimitLinkages">, kept: Linkage[] = []): void {
  if (!targetLimitLinkages.length) refuse("PERN_LIM_0034", "A package needs at least one transaction.");
  for (const linkage of targetLimitLinkages) {
    // Each linkage matches itself once, so a duplicate shows as a count above 1.
    if (targetLimitLinkages.filter(isSame(linkage)).length > 1)
      refuse("PERN_LIM_0035", "Record already exists for this Transaction and Effective Date combination. Please amend the details.");
    if (kept.some(isSame(linkage))) continue; // a saved one can end before its first day, so that it never applies
    if (linkage.effectiveDate.slice(0, 10) < firstDay())
      refuse("PERN_LIM_0036", say`A change of limits applies from ${dayInWords(firstDay())}.`);
    // Without an end date a linkage stays open. An end equal to the start is refused too.
    if (linkage.expiryDate && linkage.expiryDate <= linkage.effectiveDate) refuse("PERN_LIM_0033", "A limit must end after it begins.");
  }
}

/**
 * Finds a limit package that an administrator can change. The bank's staff can change the bank's, a company's administrator those of the
 * company.
 */
function ownPackage(user: User, id: string): LimitPackage {
  const found = packageOf(id);
  return isKeptBy(user, found) ? found : refuse("PERN_LIM_0041", "This limit package isn't yours to change.", 403);
}

/**
 * Returns a filter for the packages that an administrator can see. A company's administrator sees those for corporate users, but not those
 * of other companies.
 */
const mayRead = (user: User) => (one: LimitPackage) =>
  isKnownTo(user)(one) && (user.segment === "ADMIN" || one.assignableToList.some(({ key }) => key.value === "corporateuser"));

/** The types of users in a query that filters packages. They are sent as JSON text. */
const rolesIn = (entities: string): string[] => (JSON.parse(entities) as { key: { value: string } }[]).map(({ key }) => key.value);

export default [
  properties("limitconfig", { ACCESS_POINT_SPECIFIC_LIMIT: "Y", EFFECTIVE_SAME_DAY: "Y" }),
  get("limitPackages/config/effectiveToday", () => ({ isEffectiveSameDay: countsAtOnce() ? "Y" : "N" })),
  by(
    ["ADMIN", "CORPADMIN"],
    [
      get("limitPackages", ({ user, query, headers }) => {
        // Without this header, the packages of all units that pass the other filters are listed.
        const unit = headers.get("X-Target-Unit");
        return {
          limitPackageDTOList: where(limitPackages.filter(mayRead(user)), query, {
            // One shared role is enough. The text [{"key":{"value":"corporateuser"}}] gives the
            // list ["corporateuser"], and an empty list matches no package.
            assignableEntities: ({ assignableToList }, entities) => {
              const roles = rolesIn(entities);
              return assignableToList.some(({ key }) => roles.includes(key.value));
            },
            businessEntity: ({ key }, entity) => key.determinantValue === entity,
          })
            .filter(({ key }) => !unit || key.determinantValue === unit)
            .map(named),
        };
      }),
      get("limitPackages/{packageId}", ({ user, packageId }) => {
        const found = packageOf(packageId);
        // A package that the user may not see is answered with 404 rather than 403, as if it
        // didn't exist.
        if (!mayRead(user)(found)) refuse("PERN_LIM_0011", say`There is no limit package "${packageId}".`, 404);
        // `isOwn` comes from the same test as in `ownPackage`, so it tells the client beforehand
        // whether this user could change the package.
        return { limitPackageDTO: { ...named(found), isOwn: isKeptBy(user, found) } };
      }),
    ],
  ),
  by(
    ["ADMIN", "CORPADMIN"],
    [
      task(
        "LP_M_CLP",
        "Limit Package Creation",
        post("limitPackages", takes, ({ user, body, headers }) => {
          if (limitPackages.some(({ key }) => key.id === body.key.id))
            refuse("PERN_LIM_0037", "A limit package with this code already exists.");
          // The unit in the body goes first, then the one in the header, then the fixed default.
          const determinantValue = body.key.determinantValue ?? headers.get("X-Target-Unit") ?? "QUMA_BU";
          const made = {
            ...body,
            key: { id: body.key.id, determinantValue },
            targetLimitLinkages: linkagesOf(body),
            partyId: user.segment === "CORPADMIN" ? user.party.id.value : undefined,
            updatedOn: today(),
          };
          check(made);
          // `partyId` is set only if a company's administrator creates the package, so the bank's
          // staff skip this rule. `mayRead` shows such administrators just the packages for this
          // role.
          if (made.partyId && made.assignableToList.some(({ key }) => key.value !== "corporateuser"))
            refuse("PERN_LIM_0040", "You can only assign limits to corporate users.");
          limitPackages.push(made);
        }),
      ),
      task(
        "LP_M_ULP",
        "Update Limit Package",
        put("limitPackages/{packageId}", takes, ({ user, packageId, body }) => {
          const kept = ownPackage(user, packageId);
          // An update can't move a package to another unit. Unlike on creation, no default fills
          // in a unit that the body leaves out.
          if (body.key.determinantValue !== kept.key.determinantValue)
            refuse("PERN_LIM_0042", say`This unit has no limit package "${packageId}".`, 404);
          const sent = linkagesOf(body, kept.targetLimitLinkages);
          check({ targetLimitLinkages: sent }, kept.targetLimitLinkages);
          // Only limits that have ended can be left out of an update.
          const left = kept.targetLimitLinkages.filter((linkage) => !sent.some(isSame(linkage)));
          // A saved linkage that is sent with another first day counts as left out, because
          // `isSame` compares that day. It is refused unless the old one is over.
          if (left.some((linkage) => !isOver(linkage))) refuse("PERN_LIM_0038", "A saved limit can't be removed. Set an end date instead.");
          // The saved record is changed in place, so whatever holds it sees the update. The later
          // object puts back the saved key and sets the linkages: the ended ones that weren't
          // sent, then the sent ones.
          Object.assign(kept, body, { key: kept.key, targetLimitLinkages: [...left, ...sent], updatedOn: today() });
        }),
      ),
      task(
        "LP_M_DLP",
        "Limit Package Deletion",
        remove("limitPackages/{packageId}", ({ user, packageId }) => {
          // Only the last change of each user's package counts here, as it replaces those before
          // it. In the segments, the ID is searched with its quotes, so that "RETAIL" isn't found
          // inside "RETAIL_STANDARD".
          const isGiven =
            [...packageChanges.values()].some((changes) => changes.at(-1)?.packageId === packageId) || // it may only apply from tomorrow
            [...systemRules.values()].some(({ limitPackages: ruled }) => ruled.some(({ limitPackage }) => limitPackage === packageId)) ||
            partyPreferences.some((one) => [one.userLimitPackage, one.cumulativeLimitPackage].includes(packageId)) ||
            segments.some(({ limits }) => JSON.stringify(limits).includes(`"${packageId}"`)) ||
            users.some((user) => [...assignedTo(user), ...assignedToParty(user)].some(({ key }) => key.id === packageId));
          if (isGiven) refuse("PERN_LIM_0039", "This limit package is still assigned.");
          // `ownPackage` runs before `splice`, so a refusal leaves the array as it was. It has to
          // return the stored object itself: for a copy, `indexOf` would give -1 and the last
          // package would go.
          limitPackages.splice(limitPackages.indexOf(ownPackage(user, packageId)), 1);
        }),
        { single: true },
      ),
    ],
  ),
];
