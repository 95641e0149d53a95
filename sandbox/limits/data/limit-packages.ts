import type { KeptLimitPackage } from "@/records/limit-packages";
import type { LimitLinkage as AppLinkage, LimitScope } from "@/records/limits";
import { segmentOf } from "../../data/authentication-maintenances";
import { configuration } from "../../data/configuration";
import { day, later } from "../../data/dates";
import { localCurrency } from "../../data/market";
import { preferencesOf } from "../../data/party-preferences";
import { accessPointGroups, enterpriseRoleOf, segments } from "../../data/roles";
import { type TaskGroup, taskGroups } from "../../data/task-groups";
import { tasks as catalogue } from "../../data/tasks";
import { businessUnitsOf, keptOf } from "../../data/user-records";
import { formerUsers, type User } from "../../data/users";
import { dayAsked } from "../../server/clock";
import { refuse, say } from "../../server/refusal";
import { stored } from "../../server/state";
import { systemRules } from "../../sign-in/data/login-steps";
import { type BoundLimit, type Limit, limits } from "./limits";

/** The limits of a transaction, or of a group of transactions, for a period. They no longer apply on the day of expiry. */
export interface Linkage extends AppLinkage {
  limits: BoundLimit[];
}

export interface LimitPackage extends KeptLimitPackage {
  targetLimitLinkages: Linkage[];
  /** The company that it belongs to. Missing if it's the bank's own. */
  partyId?: string;
}

export const isOver = ({ expiryDate }: Linkage, date = day(0)): boolean => !!expiryDate && expiryDate.slice(0, 10) <= date.slice(0, 10);
export const isInForce = (linkage: Linkage, date = day(0)): boolean =>
  linkage.effectiveDate.slice(0, 10) <= date.slice(0, 10) && !isOver(linkage, date);

/** True if a change of limits applies from the same day, false if it applies from the next. */
export const countsAtOnce = (): boolean => configuration.limitconfig?.EFFECTIVE_SAME_DAY !== "N";
/** The first day on which a change can apply. It's counted from the day on which the maker sent it, however long the approval takes. */
export const firstDay = (): string => later(dayAsked(), { days: countsAtOnce() ? 0 : 1 });

export const limitOf = (id: string): Limit =>
  limits.find(({ limitId }) => Number(limitId) === Number(id)) ?? refuse("PERN_LIM_0010", say`There is no limit "${id}".`);

export function boundLimit(id: string): BoundLimit {
  const { updatedOn: _, partyId: __, ...limit } = limitOf(id);
  return limit;
}

const groupOf = (id: string): TaskGroup | undefined => taskGroups.find((group) => group.id === id);

/** A package with the names of its transactions and of its groups of transactions. */
export function named(found: LimitPackage): LimitPackage {
  const nameOf = ({ type, value }: Linkage["target"]) =>
    type.id === "TASK" ? catalogue.find(({ id }) => id === value)?.name : groupOf(value)?.description;
  const targetLimitLinkages = found.targetLimitLinkages.map((one) => ({ ...one, target: { ...one.target, name: nameOf(one.target) } }));
  return { ...found, targetLimitLinkages };
}

const linkage = (type: "TASK" | "TASK_GROUP", value: string, ids: number[], from = -200, to?: number): Linkage => ({
  target: { value, type: { id: type, name: type } },
  effectiveDate: day(from).slice(0, 10),
  expiryDate: to === undefined ? undefined : day(to).slice(0, 10),
  limits: ids.map((id) => boundLimit(String(id))),
});
const tasks = (codes: string, ...ids: number[]) => codes.split(" ").map((code) => linkage("TASK", code, ids));

const limitPackage = (
  role: string,
  id: string,
  description: string,
  [accessPointGroupType, accessPointValue]: [LimitScope, string],
  targetLimitLinkages: Linkage[],
  currency = localCurrency(),
  determinantValue = "QUMA_BU",
): LimitPackage => ({
  key: { id, determinantValue },
  description,
  currency,
  accessPointGroupType,
  accessPointValue,
  assignableToList: [{ key: { type: "ROLE", value: role } }],
  targetLimitLinkages,
  updatedOn: "2026-03-02",
});

const transfers = "PC_F_SELF PC_F_INTRNL PC_F_DOM PC_F_IT PC_F_P2P PC_F_DOMDRAFT PC_F_ID PC_F_BLPMT PC_F_CCP PC_F_LAT TD_F_OTD";
const everywhere: [LimitScope, string] = ["GLOBAL", "GLOBAL"];

export const limitPackages = stored((): LimitPackage[] => [
  limitPackage(
    "retailuser",
    "RETAIL_STANDARD",
    "Retail Standard",
    ["SINGLE", "APINTERNET"],
    [
      ...tasks(transfers, 1001, 1002, 1003, 1004),
      linkage("TASK_GROUP", "TRANSFERS", [1002]),
      ...tasks("PC_F_UPI PC_F_UPI_PAY PC_F_QR", 1008, 1009),
      linkage("TASK", "PC_F_DOM_NEFT", [1007], -400, -200), // ended
      linkage("TASK", "PC_F_DOM_RTGS", [1007], 30), // still to begin
    ],
  ),
  limitPackage("retailuser", "RETAIL_MOBILE", "Retail Mobile", ["SINGLE", "APMOBAPP"], tasks(transfers, 1006, 1007, 1004)),
  limitPackage("retailuser", "RETAIL_WEB", "Retail Web", ["GROUP", "WEB"], tasks("PC_F_INTRNL PC_F_DOM PC_F_DOM_NEFT", 1002)),
  limitPackage("retailuser", "RETAIL_GLOBAL", "Retail, All Touch Points", everywhere, [
    ...tasks("PC_F_INTRNL PC_F_DOM", 1005),
    linkage("TASK_GROUP", "TRANSFERS", [1005]),
  ]),
  limitPackage("retailuser", "RETAIL_CAREFUL", "Retail Careful", ["SINGLE", "APINTERNET"], tasks(transfers, 1006, 1007, 1004)),
  limitPackage("retailuser", "RETAIL_PREMIUM", "Retail Premium", ["SINGLE", "APINTERNET"], tasks(transfers, 1001, 1005, 1004)),
  limitPackage(
    "corporateuser",
    "CORPORATE_STANDARD",
    "Corporate Standard",
    ["SINGLE", "APINTERNET"],
    [...tasks(transfers, 2001, 2002, 2003, 1004), ...tasks("FU_F_IFT FU_F_DFT FU_F_MFT", 2001, 2002)],
  ),
  limitPackage("corporateuser", "CORPORATE_TOTAL", "Corporate, All Users", ["SINGLE", "APINTERNET"], tasks(transfers, 2001, 2004, 2005)),
  limitPackage("corporateuser", "CORPORATE_HIGH", "Corporate High Value", everywhere, tasks("PC_F_DOM PC_F_IT", 2004)),
  limitPackage("corporateuser", "CORPORATE_DOLLAR", "Corporate Dollar", everywhere, tasks("PC_F_IT", 3001, 3002), "USD"),
  limitPackage("corporateuser", "SINGAPORE", "Singapore Limits", ["SINGLE", "APMOBAPP"], tasks("PC_F_IT", 3001, 3002), "USD", "QUMA_SG"),
]);

export const packageOf = (id: string): LimitPackage =>
  limitPackages.find(({ key }) => key.id === id) ?? refuse("PERN_LIM_0011", say`There is no limit package "${id}".`, 404);

/** The packages that each type of user has unless others were assigned. */
const usual: Record<string, string[]> = {
  retailuser: ["RETAIL_STANDARD", "RETAIL_MOBILE", "RETAIL_WEB", "RETAIL_GLOBAL"],
  corporateuser: ["CORPORATE_STANDARD"],
};

/**
 * The packages that customers have chosen instead of the bank's, by user name, oldest first. An entry without a package returns to the
 * bank's.
 */
export const packageChanges = stored(() => new Map<string, { packageId?: string; from: string }[]>());

const listed = (id?: string): string[] => (id ? [id] : []);
const existing = (ids: string[]) => limitPackages.filter(({ key }) => ids.includes(key.id));

interface EntityPackages {
  targetUnit: string;
  entityLimitPackageMappingDTO: { limitPackage: { key: { id: string } } }[];
}
/** The IDs of the packages that were assigned for one of the bank's units. They don't apply in the others. */
const idsIn = (unit: string | undefined, given: EntityPackages[] = []) =>
  given
    .filter(({ targetUnit }) => targetUnit === unit)
    .flatMap(({ entityLimitPackageMappingDTO }) => entityLimitPackageMappingDTO.map(({ limitPackage: { key } }) => key.id));

/** The packages that the system rules assign to all users of a type. */
const ruledFor = (unit: string | undefined, { segment }: User) =>
  systemRules
    .get(enterpriseRoleOf[segment])
    ?.limitPackages.filter(({ entity }) => entity === unit)
    .map(({ limitPackage }) => limitPackage);

const isAtOnePlace = (one: LimitPackage, other: LimitPackage): boolean =>
  one.accessPointGroupType === other.accessPointGroupType && one.accessPointValue === other.accessPointValue;

/**
 * The limit packages that a user has on a day, one for each touch point or group of touch points. It's the customer's own choice, otherwise
 * the one assigned to the user, to the segment, to the company's users or to the type of user.
 */
export function assignedTo(user: User, date = day(0)): LimitPackage[] {
  // Payments that deleted users still have pending are their company's.
  if (user.segment === "ADMIN" || formerUsers.includes(user)) return [];
  const unit = businessUnitsOf(user)[0]?.businessUnitCode;
  const sources = [
    idsIn(unit, keptOf(user).limitPackages),
    idsIn(unit, segments.find(({ code }) => code === segmentOf(user))?.limits),
    listed(preferencesOf(user.party.id.value)?.userLimitPackage),
    ruledFor(unit, user),
    usual[enterpriseRoleOf[user.segment]],
  ];
  const wanted = packageChanges.get(user.userName)?.findLast(({ from }) => from <= date)?.packageId;
  const given: LimitPackage[] = [];
  for (const ids of [listed(wanted), ...sources])
    given.push(...existing(ids ?? []).filter((one) => !given.some((other) => isAtOnePlace(one, other))));
  return given;
}
export const assignedToParty = ({ party, segment }: User): LimitPackage[] =>
  segment === "ADMIN" ? [] : existing(listed(preferencesOf(party.id.value)?.cumulativeLimitPackage));

/**
 * Limits that users set for themselves, or that staff set for them, in addition to their packages. There is one entry for each touch point
 * or group of touch points.
 */
export const ownPackages = stored(() => new Map<string, LimitPackage[]>());
export const ownOf = ({ userName }: User): LimitPackage[] => ownPackages.get(userName) ?? [];

/** True if a package applies at a touch point. */
export const holdsAt = ({ accessPointGroupType: scope, accessPointValue: value }: LimitPackage, touchPoint: string): boolean =>
  scope === "GLOBAL" ||
  (scope === "SINGLE" && value === touchPoint) ||
  (scope === "GROUP" &&
    !!accessPointGroups.find(({ accessPointGroupId }) => accessPointGroupId === value)?.accessPoints.includes(touchPoint));

/** The codes of the transactions that a limit is for. */
export const tasksOf = ({ type, value }: Linkage["target"]): string[] => (type.id === "TASK" ? [value] : (groupOf(value)?.taskCodes ?? []));
