import { configuration } from "@/base-models/constants/constants";
import { containsText } from "@/base-models/contains-text";
import { isWithin } from "@/base-models/dates";
import { FailedCall } from "@/base-models/request";
import { batchCalls } from "@/base-models/service/batch-calls";
import { fetchLimitPackages, type Limit, type LimitPackage, type LimitScope, searchLimit } from "@/records/limits";
import { fetchAllUserTypes } from "@/records/roles";
import { fetchLimitedTasks, fetchTaskGroups } from "@/records/tasks";
import { fetchOwnTouchPoints, fetchTouchPointGroups, fetchTouchPoints } from "@/records/touch-points";
import { nls } from "@/resources/nls/limit-places";

/** A limit package, as it's stored and sent. */
export type KeptLimitPackage = LimitPackage &
  Required<Pick<LimitPackage, "key" | "description" | "assignableToList">> & { updatedOn?: string };

export interface LimitPackageCriteria {
  code: string;
  description: string;
  accessPointGroupType: LimitScope | "";
  accessPointValue: string;
  role: string;
  fromDate: string;
  toDate: string;
}

/** Returns the query for packages that can be assigned to users of a type. Without a type, it returns all packages. */
const assignable = (role: string | undefined) => ({
  assignableEntities: role && JSON.stringify([{ key: { value: role, type: "ROLE" } }]),
});

/** Searches the limit packages. Of these criteria, the bank only knows the type of user; the app filters by the others. */
export async function searchLimitPackages(criteria: LimitPackageCriteria): Promise<readonly KeptLimitPackage[]> {
  const { code, description, accessPointGroupType: scope, accessPointValue: place, role, fromDate, toDate } = criteria;
  const found: KeptLimitPackage[] = await fetchLimitPackages({ url: "limitPackages", query: assignable(role) });
  return found.filter(
    (one) =>
      containsText(one.key.id, code) &&
      containsText(one.description, description) &&
      (!scope || one.accessPointGroupType === scope) &&
      (!place || one.accessPointValue === place) &&
      (!one.updatedOn || isWithin(one.updatedOn, fromDate, toDate)),
  );
}

/** Lists a business unit's limit packages that can be assigned to users of a type. Without a type, lists all of them. */
export const fetchPackagesIn = (unit: string, enterpriseRoleId?: string): Promise<LimitPackage[]> =>
  fetchLimitPackages({
    url: "limitPackages",
    query: assignable(enterpriseRoleId),
    headers: { "X-Target-Unit": unit },
  });

/**
 * Reads the packages of several business units in one batch, and returns them by unit. If the bank refuses a unit, e.g. because the user
 * has no access to it, its list is empty.
 */
export async function fetchUnitPackages(
  units: readonly string[],
  enterpriseRoleId?: string,
): Promise<Record<string, readonly LimitPackage[]>> {
  const { parts } = await batchCalls(() => units.map((unit) => fetchPackagesIn(unit, enterpriseRoleId)), { showsResults: true });
  const unread = parts.find(({ status }) => status >= 500);
  if (unread) throw new FailedCall(unread.status);
  const lists = parts.map(({ answer = [] }) => answer);
  // Each package contains its business unit, which decides: not every bank returns the lists in the requested order.
  const unitOf = ([first]: readonly LimitPackage[]) => first?.key?.determinantValue;
  const inPlace = (at: number) => (unitOf(lists[at]!) ? [] : lists[at]!);
  return Object.fromEntries(units.map((unit, at) => [unit, lists.find((list) => unitOf(list) === unit) ?? inPlace(at)]));
}

export interface CatalogueEntry {
  id: string;
  name: string;
}

/** The records that limit packages refer to by their keys. */
export interface LimitCatalogue {
  transactions: readonly CatalogueEntry[];
  groups: readonly CatalogueEntry[];
  touchPoints: readonly CatalogueEntry[];
  touchPointGroups: readonly CatalogueEntry[];
  roles: readonly CatalogueEntry[];
  limits: readonly Limit[];
}

async function fetchPackageRoles(): Promise<CatalogueEntry[]> {
  const roles = (await fetchAllUserTypes()).map(({ value, label }) => ({ id: value, name: label }));
  // a company's administrators can only assign packages to the company's users
  return configuration.userSegment === "CORPADMIN" ? roles.filter(({ id }) => id === "corporateuser") : roles;
}

export async function fetchLimitCatalogue(): Promise<LimitCatalogue> {
  const every = { limitType: "", limitName: "", limitDescription: "", fromDate: "", toDate: "" };
  const [transactions, groups, touchPoints, touchPointGroups, roles, limits] = await Promise.all([
    fetchLimitedTasks(),
    fetchTaskGroups(),
    fetchTouchPoints(),
    fetchTouchPointGroups(),
    fetchPackageRoles(),
    searchLimit(every),
  ]);
  return {
    transactions,
    groups: groups.map(({ id, description }) => ({ id, name: description })),
    touchPoints: touchPoints.map(({ id, description }) => ({ id, name: description })),
    touchPointGroups: touchPointGroups.map(({ accessPointGroupId, description }) => ({ id: accessPointGroupId, name: description })),
    roles,
    limits,
  };
}

export const nameOfLimit = (named: readonly CatalogueEntry[], id: string, otherwise = id) =>
  named.find((one) => one.id === id)?.name ?? otherwise;

/** Returns the name of the touch point or group where a package applies, or says that it applies everywhere. */
export const limitPlaceOf = (
  { touchPoints, touchPointGroups }: LimitCatalogue,
  { accessPointGroupType: scope, accessPointValue }: LimitPackage,
) => (scope === "GLOBAL" ? nls.global : nameOfLimit(scope === "GROUP" ? touchPointGroups : touchPoints, accessPointValue));

/** The scope in which a package can apply: everywhere, a group of touch points, or a single touch point. */
interface LimitPlace {
  value: string;
  label: string;
  isGroup: boolean;
}

export async function fetchLimitPlaces(): Promise<readonly LimitPlace[]> {
  const [touchPoints, groups] = await Promise.all([fetchOwnTouchPoints(), fetchTouchPointGroups()]);
  return [
    { value: "GLOBAL", label: nls.global, isGroup: false },
    ...groups.map(({ accessPointGroupId, description }) => ({ value: accessPointGroupId, label: description, isGroup: true })),
    ...touchPoints.map(({ id, description }) => ({ value: id, label: description, isGroup: false })),
  ];
}
