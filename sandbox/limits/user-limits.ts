/*
 * Answers requests about transaction limits: which packages apply, how much of them is used up,
 * what a task still leaves free, and changes to custom packages. Routes under "me" work on the
 * requesting user, while those for ADMIN and CORPADMIN first turn the path's userId into a user
 * with userOf and then mostly share the same helpers. Reading goes through matching or use, and
 * writing through keepOwn and replaceOwn, so no limits are held here.
 */
import { userOf } from "../data/user-records";
import type { User } from "../data/users";
import { available, type Holder, type Periodicity, touchPoint, utilisation } from "../payments/data/limit-use";
import { payeeOf } from "../payments/data/payees";
import { where } from "../server/records";
import { refuse } from "../server/refusal";
import { by, get, post, put, task } from "../server/resource";
import { listOf } from "../server/shape";
import { allowedTo } from "./data/ceilings";
import { assignedTo, assignedToParty, holdsAt, isOver, type LimitPackage, named, ownOf } from "./data/limit-packages";
import { keepOwn, ownPackage, replaceOwn } from "./data/own-limits";

/** The packages that apply at a touch point, for one scope or for all. If the query names no touch point, it's the one in use. */
const matching = (packages: LimitPackage[], query: URLSearchParams) => ({
  limitPackageDTOList: where(packages, query, "accessPointGroupType")
    .filter((one) => holdsAt(one, query.get("accessPointValue") || touchPoint))
    .map(named)
    .map(({ updatedOn: _, ...one }) => one),
});

/**
 * Shared by both utilisation routes. The limit type has to contain a "#", and only the part behind
 * it counts: "X#MONTHLY" gives MONTHLY, while "MONTHLY" alone leaves the periodicity undefined and
 * is refused.
 */
const use = (user: User, query: URLSearchParams) => {
  const [, periodicity] = (query.get("limitType") ?? "").split("#");
  // The cast to Periodicity further down relies on this check.
  if (periodicity !== "DAILY" && periodicity !== "MONTHLY") refuse("PERN_LIM_0060", "The type of limit is missing.");
  // Every value other than PARTY, also a missing one, counts as USER.
  const holder = query.get("entityType") === "PARTY" ? "PARTY" : "USER";
  // An empty parameter is treated like a missing one, so the scope is then undefined.
  const scope = (query.get("accessPointGroupType") || undefined) as LimitPackage["accessPointGroupType"] | undefined;
  return {
    limitUtilizationDTOs: utilisation(
      user,
      holder as Holder,
      periodicity as Periodicity,
      scope,
      query.get("accessPointValue") || touchPoint,
    ),
  };
};

/**
 * The custom packages of another user are the one list here that doesn't go through matching. It
 * ignores touch point and scope, and with isEffective=true it drops the linkages that are over but
 * keeps their package, even if no linkage is left in it.
 */
export default [
  get("me/availableLimits/{taskCode}", ({ user, taskCode, query }) => {
    const payeeId = query.get("payeeId");
    // Empty parameters become undefined here, so they reach the calculation as not given. The
    // payee is looked up only if the query names one.
    const free = available(user, {
      task: taskCode,
      network: query.get("networkType") || undefined,
      payee: payeeId ? payeeOf(user, payeeId) : undefined,
      at: query.get("accessPointValue") || undefined,
    });
    // If available returns nothing, the spread adds nothing, and both amountRange and maxCount are
    // absent from the answer rather than zero.
    return {
      approvalRequired: user.duty === "maker",
      ...(free && { amountRange: { minTransaction: free.least, maxTransaction: free.most }, maxCount: free.count }),
    };
  }),

  get("me/assignedLimitPackage", ({ user, query }) => matching(allowedTo(user), query)),
  get("me/party/assignedLimitPackage", ({ user, query }) => matching(assignedToParty(user), query)),
  get("me/customLimitPackage", ({ user, query }) => matching(ownOf(user), query)),
  get("financialLimitUtilization", ({ user, query }) => use(user, query)),
  task(
    "LP_N_COL",
    "Transaction Limits",
    [
      post("me/customLimitPackage", ownPackage, ({ user, body }) => ({ limitPackageDTO: keepOwn(user, body) })),
      put("me/customLimitPackage", ownPackage, ({ user, body }) => ({ limitPackageDTO: replaceOwn(user, body) })),
    ],
    { approval: false },
  ),

  by(
    ["ADMIN", "CORPADMIN"],
    [
      get("users/{userId}/assignedLimitPackage", ({ user, userId, query }) => matching(assignedTo(userOf(user, userId)), query)),
      get("users/{userId}/customLimitPackage", ({ user, userId, query }) => ({
        limitPackageDTOList: ownOf(userOf(user, userId)).map((own) => ({
          ...own,
          targetLimitLinkages: own.targetLimitLinkages.filter((linkage) => query.get("isEffective") !== "true" || !isOver(linkage)),
        })),
      })),
      get("financialLimitUtilization/{userId}", ({ user, userId, query }) => use(userOf(user, userId), query)),
      task(
        "LP_M_BCL",
        "create bank custom limits",
        post(
          "users/{userId}/customLimitPackage",
          {
            limitPackageDTOList: listOf(ownPackage),
            transactionName: "text",
            accessPointValue: "text",
            effectiveDate: "date",
            "expiryDate?": "date",
          },
          ({ user, userId, body }) => {
            // The user is looked up once, before the first package is kept. The packages are then
            // kept in the order in which they were sent.
            const about = userOf(user, userId);
            for (const sent of body.limitPackageDTOList) keepOwn(about, sent, true);
          },
        ),
        {
          single: ({ userId, body: { accessPointValue, transactionName } }) =>
            `v1/users/${userId}/customLimitPackage?accessPointValue=${accessPointValue}&transactionName=${transactionName}`,
        },
      ),
    ],
  ),
];
