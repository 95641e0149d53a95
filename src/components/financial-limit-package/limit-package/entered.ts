import { observable, observableRef, toJS } from "mobx";
import { addDays, dayOf } from "@/base-models/dates";
import { type KeptLimitPackage, type LimitCatalogue, nameOfLimit } from "@/records/limit-packages";
import { isGroup, isLinkageOver, type Limit, type LimitLinkage, type LimitScope } from "@/records/limits";
import { nls as places } from "@/resources/nls/limit-places";
import { nls } from "../limit-package.texts";
import { limitOf } from "../packages";

export const scopes = [
  { value: "SINGLE", label: nls.search.access_point_search },
  { value: "GROUP", label: nls.search.access_point_group_search },
  { value: "GLOBAL", label: places.global },
] as const;

/** The kinds of limits that a transaction can have, one of each. */
export const slots = {
  TXN: { limitType: "TXN", label: nls.review_limit_package.transaction_limit },
  DAILY: { limitType: "PER", periodicity: "DAILY", label: nls.review_limit_package.limit_section_daily },
  MONTHLY: { limitType: "PER", periodicity: "MONTHLY", label: nls.review_limit_package.limit_section_monthly },
  DUR: { limitType: "DUR", label: nls.review_limit_package.cooling_limit },
} as const;
type SlotName = keyof typeof slots;
export const slotNames = Object.keys(slots) as SlotName[];

export const slotOf = ({ limitType, periodicity }: Limit): SlotName => (limitType === "PER" ? periodicity! : limitType);

/** A transaction or a group of them, with the limits that are being entered. */
export interface Row {
  isGroup: boolean;
  target: string;
  /** The transaction or group as the stored package has it, if the row comes from one. */
  copied?: LimitLinkage["target"];
  effectiveDate: string;
  expiryDate: string;
  /** The IDs of the chosen limits. Empty if none is chosen. */
  limits: Record<SlotName, string>;
  /** Set if the bank has already stored this row. It can then only be ended, not removed. */
  saved?: LimitLinkage;
  /** True if the user has deleted a saved row. Its limits then end tomorrow. */
  isRemoved?: boolean;
}

export const newRow = (isGroup: boolean): Row =>
  observable({ isGroup, target: "", effectiveDate: "", expiryDate: "", limits: { TXN: "", DAILY: "", MONTHLY: "", DUR: "" } });

const rowOf = (linkage: LimitLinkage, isSaved: boolean): Row => {
  const row = newRow(isGroup(linkage.target));
  row.target = linkage.target.value;
  row.copied = linkage.target;
  row.effectiveDate = dayOf(linkage.effectiveDate);
  row.expiryDate = dayOf(linkage.expiryDate ?? "");
  for (const limit of linkage.limits ?? []) row.limits[slotOf(limit)] = limit.limitId ?? "";
  return isSaved ? observable({ ...row, saved: linkage }, { saved: observableRef }) : row;
};

/** Creates the form's record for a new package, a saved one, or a copy, which needs its own code. */
export const entered = (kept?: KeptLimitPackage, isSaved = false, today = "") =>
  observable({
    id: (isSaved && kept?.key.id) || "",
    /** The business unit that owns the package. */
    unit: isSaved ? kept?.key.determinantValue : undefined,
    description: (isSaved && kept?.description) || "",
    scope: (kept?.accessPointGroupType ?? "SINGLE") as LimitScope,
    place: kept?.accessPointGroupType === "GLOBAL" ? "" : (kept?.accessPointValue ?? ""),
    currency: kept?.currency ?? "",
    roles: kept?.assignableToList.map(({ key }) => key.value) ?? [],
    rows: (kept?.targetLimitLinkages ?? []).filter((linkage) => !isLinkageOver(linkage, today)).map((linkage) => rowOf(linkage, isSaved)),
  });

export type EnteredPackage = ReturnType<typeof entered>;

/**
 * Lets the limits of a copied package start on the first possible day if they would start earlier. Those that would end by then are left
 * out.
 */
export function beginOn(copy: EnteredPackage, firstDay: string): void {
  for (const row of copy.rows) if (row.effectiveDate < firstDay) row.effectiveDate = firstDay;
  copy.rows = copy.rows.filter(({ effectiveDate, expiryDate }) => !expiryDate || expiryDate > effectiveDate);
}

/** Returns the day on which a row's limits end: tomorrow, if the user has deleted the row. */
export const rowEnd = ({ isRemoved, expiryDate }: Row, today: string): string => (isRemoved ? addDays(today) : expiryDate);

/** Returns the end to send. If the day hasn't changed, it's sent exactly as the bank returned it. */
function endOf(row: Row, today: string): string | undefined {
  const [end, kept] = [rowEnd(row, today), row.saved?.expiryDate];
  return kept && dayOf(kept) === end ? kept : end || undefined;
}

/** Returns a limit as a package contains it: with its name and, for cooling periods, with its steps. */
function boundLimit(catalogue: LimitCatalogue, name: SlotName, limitId: string): Limit {
  const { limitName, limitDescription, currency, durationLimitSlots } = limitOf(catalogue, limitId) ?? {};
  const { label: _, ...kind } = slots[name];
  return { limitId, limitName, limitDescription, ...kind, currency, durationLimitSlots };
}

/** Returns the name that the stored package has for the chosen transaction, in case it can no longer be given limits. */
export const nameInCopy = ({ target, copied }: Row): string | undefined => (copied?.value === target ? copied.name : undefined);

/** Returns the package to send. Saved transactions are sent as the bank returned them, except for the end of their limits. */
export function packageOf(from: EnteredPackage, catalogue: LimitCatalogue, today: string): KeptLimitPackage {
  const { id, unit, description, scope, place, currency, roles, rows } = toJS(from);
  return {
    key: { id: id.trim(), determinantValue: unit },
    description: description.trim(),
    currency,
    accessPointGroupType: scope,
    accessPointValue: scope === "GLOBAL" ? "GLOBAL" : place,
    assignableToList: roles.map((value) => ({ key: { type: "ROLE", value } })),
    targetLimitLinkages: rows.map((row) => {
      const type = row.isGroup ? ("TASK_GROUP" as const) : ("TASK" as const);
      return {
        target: row.saved?.target ?? {
          value: row.target,
          name: nameOfLimit(row.isGroup ? catalogue.groups : catalogue.transactions, row.target, nameInCopy(row)),
          type: { id: type, name: type },
        },
        effectiveDate: row.saved?.effectiveDate ?? row.effectiveDate,
        expiryDate: endOf(row, today),
        limits: slotNames.flatMap((name) => {
          const limitId = row.limits[name];
          return limitId ? (row.saved?.limits?.find((limit) => limit.limitId === limitId) ?? boundLimit(catalogue, name, limitId)) : [];
        }),
      };
    }),
  };
}
