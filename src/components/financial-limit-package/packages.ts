import { addDays, dayOf } from "@/base-models/dates";
import { format } from "@/base-models/formatters";
import type { Answer } from "@/base-models/request";
import { baseService, fetchRecord } from "@/base-models/service-base";
import { type CatalogueEntry, type KeptLimitPackage, type LimitCatalogue, nameOfLimit } from "@/records/limit-packages";
import { isGroup, isLinkageOver, type Limit, type LimitLinkage } from "@/records/limits";
import { nls } from "./limit-package.texts";

const texts = nls.review_limit_package;

/** A package with the fields that are sent when it's changed, and whether this administrator may change it. */
export async function fetchPackage(code: string): Promise<{ found: KeptLimitPackage; isOwn: boolean }> {
  const held: KeptLimitPackage & { isOwn?: boolean } = await fetchRecord(
    "limitPackageDTO",
    { url: "limitPackages/{code}", lists: ["assignableToList"] },
    { code },
  );
  const { key, description, currency, accessPointGroupType, accessPointValue, assignableToList, targetLimitLinkages, isOwn } = held;
  const found = { key, description, currency, accessPointGroupType, accessPointValue, assignableToList, targetLimitLinkages };
  return { found, isOwn: isOwn !== false };
}

export const onePackage = { url: "limitPackages/{id}" } as const;

export const createNewPackage = (data: KeptLimitPackage): Promise<Answer> => baseService.add({ url: "limitPackages", body: data });
export const updatePackage = (data: KeptLimitPackage): Promise<Answer> =>
  baseService.update({ ...onePackage, body: data }, { id: data.key.id });
export const deletePackage = (packageId: string): Promise<Answer> =>
  baseService.remove({ url: "limitPackages/{packageId}" }, { packageId });

export const packageOptions = (named: readonly CatalogueEntry[]): { value: string; label: string }[] =>
  named.map(({ id, name }) => ({ value: id, label: name }));

export const rolesOf = ({ roles }: LimitCatalogue, { assignableToList }: KeptLimitPackage): string[] =>
  assignableToList.map(({ key }) => nameOfLimit(roles, key.value));

/** Returns the name of a transaction or group. If it can no longer be given limits, the name comes from the package itself. */
export const targetOf = ({ transactions, groups }: LimitCatalogue, { target }: LimitLinkage): string =>
  nameOfLimit(isGroup(target) ? groups : transactions, target.value, target.name);

/** Returns how a change affects a transaction's limits, e.g. "Added". Undefined if they stay as they are. */
export function changeOf(linkage: LimitLinkage, before: readonly LimitLinkage[], today: string): string | undefined {
  const { target, effectiveDate, expiryDate = "" } = linkage;
  const kept = before.find(
    (one) =>
      one.target.value === target.value && one.target.type.id === target.type.id && dayOf(one.effectiveDate) === dayOf(effectiveDate),
  );
  if (!kept) return texts.added;
  if (dayOf(kept.expiryDate ?? "") === dayOf(expiryDate)) return undefined;
  return isLinkageOver(linkage, addDays(today)) ? texts.deleted : texts.changed;
}

/** Finds a limit in the catalogue. */
export const limitOf = ({ limits }: LimitCatalogue, id?: string): Limit | undefined =>
  limits.find((limit) => Number(limit.limitId) === Number(id));

export const limitText = (limit: Limit): string => format(texts.view_limit, { id: limit.limitId, name: limit.limitName });
