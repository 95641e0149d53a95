import type { Limit, LimitPackage, LimitPeriodicity } from "@/records/limits";
import { effectiveLimit, type Level, type LevelId, type LimitValue, leastInForce, remainingLimit } from "../levels";
import { nls } from "./texts";

const texts = nls.BankCustomLimits;

/** The heading for each level. */
export const levelNames: Record<LevelId, string> = {
  TL: texts.transaction,
  TGL: texts.TG,
  CGL: texts.TPG,
  CTGL: texts.TPGTG,
  CL: texts.CONS,
  CTL: texts.CONSTG,
};

const periodicities: LimitPeriodicity[] = ["DAILY", "MONTHLY"];

/** The administrator's new limits, by the name of their row. */
export type Revisions = Record<string, number | null>;

/** One limit of a level: either an amount or a number of transactions. */
export interface LimitRow {
  level: Level;
  label: string;
  periodicity?: LimitPeriodicity;
  kind: "amount" | "count";
  allocated: number;
  custom?: number;
  utilized?: number;
  available?: number;
  /** The key of the new limit in `Revisions`. */
  name: string;
}

/** Returns the beginning of the names of all rows for a transaction at a touch point. */
export const placeOf = (touchPoint: string, transaction: string): string => `${touchPoint} ${transaction} `;

export function customLimitRows(level: Level, place: string): LimitRow[] {
  const row = (label: string, kind: LimitRow["kind"], { bank, own }: LimitValue, more: Partial<LimitRow>): LimitRow => ({
    level,
    label,
    kind,
    allocated: bank,
    custom: own,
    name: place + [level.accessPointGroupType, level.accessPointValue, level.target.value, more.periodicity, kind].join(" "),
    ...more,
  });
  const { each } = level;
  return [
    ...(each
      ? [
          row(texts.TXN.min, "amount", each.least, { available: leastInForce(each.least) }),
          row(texts.TXN.max, "amount", each.most, { available: effectiveLimit(each.most) }),
        ]
      : []),
    ...periodicities.flatMap((periodicity) => {
      const period = level[periodicity];
      if (!period) return [];
      return (["amount", "count"] as const).map((kind) =>
        row(texts[periodicity][kind], kind, period[kind], {
          periodicity,
          utilized: period[kind].used,
          available: remainingLimit(period[kind], level.currency),
        }),
      );
    }),
  ];
}

/**
 * Returns the limits for the rows of a level. If one wasn't revised, it's the user's own limit on the day from which the revision applies.
 */
function limitsOf(rows: LimitRow[], revisions: Revisions, planned?: Level): Limit[] {
  return periodicities.flatMap((periodicity) => {
    const own = rows.filter((row) => row.periodicity === periodicity);
    if (!own.length) return [];
    const figure = (kind: LimitRow["kind"]) => {
      const row = own.find((one) => one.kind === kind);
      return (row && revisions[row.name]) ?? planned?.[periodicity]?.[kind].own;
    };
    const amount = figure("amount");
    return [
      {
        limitType: "PER",
        periodicity,
        maxAmount: amount ? { amount, currency: own[0]!.level.currency } : undefined,
        maxCount: figure("count"),
      },
    ];
  });
}

/**
 * Returns one package for each touch point or group of them with new limits. It contains only the levels that were revised. `planned`
 * contains the levels on the first day of the revision.
 */
export function packagesOf(
  rows: LimitRow[],
  revisions: Revisions,
  planned: readonly Level[],
  effectiveDate: string,
  expiryDate?: string,
): LimitPackage[] {
  const packages: LimitPackage[] = [];
  const revised = new Set(rows.filter(({ name }) => revisions[name] != null).map(({ level }) => level));
  for (const level of revised) {
    const { accessPointGroupType, accessPointValue, currency, target } = level;
    const linkage = {
      target: { value: target.value, type: { id: target.type.id } },
      effectiveDate,
      expiryDate,
      limits: limitsOf(
        rows.filter((row) => row.level === level),
        revisions,
        planned.find(({ id }) => id === level.id),
      ),
    };
    const found = packages.find((one) => one.accessPointGroupType === accessPointGroupType && one.accessPointValue === accessPointValue);
    if (found) (found.targetLimitLinkages ?? []).push(linkage);
    else packages.push({ accessPointGroupType, currency, accessPointValue, targetLimitLinkages: [linkage] });
  }
  return packages;
}
