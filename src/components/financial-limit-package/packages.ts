import { format } from "@/framework/base-models/formatters";
import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import { configuration } from "@/framework/constants/constants";
import {
  dayAfter,
  isLinkageOver,
  type KeptLimitPackage,
  type Limit,
  type LimitLinkage,
  type LimitPackage,
  searchLimit,
} from "@/records/limits";
import { fetchTouchPointGroups, fetchTouchPoints } from "@/records/touch-points";
import { fetchTaskGroups, fetchTransactions } from "@/records/transactions";
import { nls } from "./limit-package.texts";

const texts = nls.review_limit_package;

/** A package as it can be sent again, and whether this administrator may change it. */
export async function fetchPackage(code: string): Promise<{ found: KeptLimitPackage; isOwn: boolean }> {
  const { limitPackageDTO }: { limitPackageDTO: KeptLimitPackage & { isOwn?: boolean } } = await baseService.fetch(
    { url: "limitPackages/{code}" },
    { code },
  );
  const { key, description, currency, accessPointGroupType, accessPointValue, assignableToList, targetLimitLinkages, isOwn } =
    limitPackageDTO;
  const found = { key, description, currency, accessPointGroupType, accessPointValue, assignableToList, targetLimitLinkages };
  return { found, isOwn: isOwn !== false };
}

export const onePackage = { url: "limitPackages/{id}" } as const;

export const createNewPackage = (data: KeptLimitPackage): Promise<Answer> =>
  baseService.add({ url: "limitPackages", data: JSON.stringify(data) });
export const updatePackage = (data: KeptLimitPackage): Promise<Answer> =>
  baseService.update({ ...onePackage, data: JSON.stringify(data) }, { id: data.key.id });
export const deletePackage = (packageId: string): Promise<Answer> =>
  baseService.remove({ url: "limitPackages/{packageId}" }, { packageId });

interface Named {
  id: string;
  name: string;
}

/** What packages refer to, by its keys. */
export interface Catalogue {
  transactions: readonly Named[];
  groups: readonly Named[];
  touchPoints: readonly Named[];
  touchPointGroups: readonly Named[];
  roles: readonly Named[];
  limits: readonly Limit[];
}

async function fetchRoles(): Promise<Named[]> {
  const { enterpriseRoleDTOs = [] }: { enterpriseRoleDTOs?: { enterpriseRoleId: string; enterpriseRoleName: string }[] } =
    await baseService.fetch({ url: "enterpriseRoles" });
  const roles = enterpriseRoleDTOs.map(({ enterpriseRoleId, enterpriseRoleName }) => ({ id: enterpriseRoleId, name: enterpriseRoleName }));
  // a company's administrator has nobody else to give a package to
  return configuration.userSegment === "CORPADMIN" ? roles.filter(({ id }) => id === "corporateuser") : roles;
}

export async function fetchCatalogue(): Promise<Catalogue> {
  const every = { limitType: "", limitName: "", limitDescription: "", fromDate: "", toDate: "" };
  const [transactions, groups, touchPoints, touchPointGroups, roles, limits] = await Promise.all([
    fetchTransactions(),
    fetchTaskGroups(),
    fetchTouchPoints(),
    fetchTouchPointGroups(),
    fetchRoles(),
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

export const optionsOf = (named: readonly Named[]): { value: string; label: string }[] =>
  named.map(({ id, name }) => ({ value: id, label: name }));
const nameIn = (named: readonly Named[], id: string) => named.find((one) => one.id === id)?.name ?? id;

export const placeOf = ({ touchPoints, touchPointGroups }: Catalogue, { accessPointGroupType: scope, accessPointValue }: LimitPackage) =>
  scope === "GLOBAL" ? texts.global : nameIn(scope === "GROUP" ? touchPointGroups : touchPoints, accessPointValue);

export const rolesOf = ({ roles }: Catalogue, { assignableToList }: KeptLimitPackage): string[] =>
  assignableToList.map(({ key }) => nameIn(roles, key.value));

export const targetOf = ({ transactions, groups }: Catalogue, { target }: LimitLinkage): string =>
  nameIn(target.type.id === "TASK" ? transactions : groups, target.value);

/** What a change does to a transaction's limits; nothing where they stay as they are. */
export function changeOf(linkage: LimitLinkage, before: readonly LimitLinkage[], today: string): string | undefined {
  const { target, effectiveDate, expiryDate = "" } = linkage;
  const kept = before.find(
    (one) =>
      one.target.value === target.value &&
      one.target.type.id === target.type.id &&
      one.effectiveDate.slice(0, 10) === effectiveDate.slice(0, 10),
  );
  if (!kept) return texts.added;
  if ((kept.expiryDate ?? "").slice(0, 10) === expiryDate.slice(0, 10)) return undefined;
  return isLinkageOver(linkage, dayAfter(today)) ? texts.deleted : texts.changed;
}

/** The limit behind a key, as the bank has it. */
export const limitOf = ({ limits }: Catalogue, id?: string): Limit | undefined =>
  limits.find((limit) => Number(limit.limitId) === Number(id));

export const limitText = (limit: Limit): string => format(texts.view_limit, { id: limit.limitId, name: limit.limitName });
