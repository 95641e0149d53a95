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

/** A transaction or a group with its limits, as they are being entered. */
export interface Row {
  isGroup: boolean;
  target: string;
  /** What the package that is copied has here. */
  copied?: LimitLinkage["target"];
  effectiveDate: string;
  expiryDate: string;
  /** The chosen limits' keys. */
  limits: Record<SlotName, string>;
  /** The bank has it already: it can be ended, not taken away. */
  saved?: LimitLinkage;
  /** To be ended tomorrow. */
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

/** The form's record, for a new package, a saved one, or a copy that needs a code of its own. */
export const entered = (kept?: KeptLimitPackage, isSaved = false, today = "") =>
  observable({
    id: (isSaved && kept?.key.id) || "",
    /** The bank's unit whose package it is. */
    unit: isSaved ? kept?.key.determinantValue : undefined,
    description: (isSaved && kept?.description) || "",
    scope: (kept?.accessPointGroupType ?? "SINGLE") as LimitScope,
    place: kept?.accessPointGroupType === "GLOBAL" ? "" : (kept?.accessPointValue ?? ""),
    currency: kept?.currency ?? "",
    roles: kept?.assignableToList.map(({ key }) => key.value) ?? [],
    rows: (kept?.targetLimitLinkages ?? []).filter((linkage) => !isLinkageOver(linkage, today)).map((linkage) => rowOf(linkage, isSaved)),
  });

export type EnteredPackage = ReturnType<typeof entered>;

/** What has begun in the package that was copied begins in the copy as soon as it can. What would end before is left out. */
export function beginOn(copy: EnteredPackage, firstDay: string): void {
  for (const row of copy.rows) if (row.effectiveDate < firstDay) row.effectiveDate = firstDay;
  copy.rows = copy.rows.filter(({ effectiveDate, expiryDate }) => !expiryDate || expiryDate > effectiveDate);
}

/** When a row's limits end: what is removed ends tomorrow. */
export const rowEnd = ({ isRemoved, expiryDate }: Row, today: string): string => (isRemoved ? addDays(today) : expiryDate);

/** As the bank has told it, where it stays. */
function endOf(row: Row, today: string): string | undefined {
  const [end, kept] = [rowEnd(row, today), row.saved?.expiryDate];
  return kept && dayOf(kept) === end ? kept : end || undefined;
}

/** A limit as a package holds it: with what it is called, and for cooling periods with its steps. */
function boundLimit(catalogue: LimitCatalogue, name: SlotName, limitId: string): Limit {
  const { limitName, limitDescription, currency, durationLimitSlots } = limitOf(catalogue, limitId) ?? {};
  const { label: _, ...kind } = slots[name];
  return { limitId, limitName, limitDescription, ...kind, currency, durationLimitSlots };
}

/** What a copy's transaction is called where it can't be given limits any more. */
export const nameInCopy = ({ target, copied }: Row): string | undefined => (copied?.value === target ? copied.name : undefined);

/** What is sent. A saved transaction stays as the bank has it, but for its end. */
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
