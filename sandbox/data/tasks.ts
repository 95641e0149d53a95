import type { CatalogueTask, TaskAspect } from "@/records/tasks";
import { stored } from "../server/state";

/** The checks and services of the bank for transactions, and whether each is on by default. */
const aspects = {
  approval: true,
  "2fa": true,
  audit: true,
  limit: true,
  ereceipt: true,
  "account-access": true,
  "working-window": false,
  blackout: false,
  "grace-period": false,
  "account-relationship": false,
  maintenance: false,
  "currency-config": false,
  "purpose-mapping": false,
};
type Aspect = keyof typeof aspects;

/** Payments for which the customer chooses a purpose. */
const transfers = new Set(["PC_F_INTRNL", "PC_F_DOM", "PC_F_IT", "PC_F_SELF"]);

/** Transactions that depend on the user's relationship to the account. A guardian, for example, may not be allowed to do them. */
const byRelationship = new Set(
  "CH_I_IC CH_N_ASR CH_N_CBR CH_N_CIN TD_I_IC TD_F_RTD TD_F_PRTD LN_I_IC LN_F_LRP CC_N_CST CC_N_PIN CC_N_RPL".split(" "),
);

export interface TaskRecord extends CatalogueTask {
  aspects: (TaskAspect & { taskAspect: Aspect })[];
}

/** Patterns for the codes of each type of transaction. The middle part of a code shows the type. */
export const taskTypes: Record<string, RegExp> = {
  FINANCIAL: /^([A-Z]+_A?F_|CZMTCR)/, // payments from merchants' websites have an unusual code
  AMOUNT_FINANCIAL: /^((EB|FX|TF)_F|[A-Z]+_AF)_/,
  NONFINANCIAL: /^[A-Z]+_N/,
  ADMINISTRATION: /^[A-Z]+_M/,
  MAINTENANCE: /^[A-Z]+_M/,
};

/** Transactions that only concern the user, e.g. a change of their own PIN. They need no role. */
export const ownTasks = new Set<string>();

/** The catalogue of transactions. The areas add theirs. */
export const tasks = stored((): TaskRecord[] => [], true);

/** Adds a transaction to the catalogue. If `only` is set, the transaction exists for this aspect alone, and no request uses its code. */
export function catalogue(id: string, name: string, approval = true, only?: Aspect): void {
  if (tasks.some((task) => task.id === id)) return;
  const entries = Object.entries({
    ...aspects,
    approval,
    limit: /_A?F_|^CZMTCR/.test(id),
    "purpose-mapping": transfers.has(id),
    "account-relationship": byRelationship.has(id),
  }) as [Aspect, boolean][];
  tasks.push({ id, name, aspects: entries.map(([taskAspect, has]) => ({ taskAspect, enabled: has && (!only || only === taskAspect) })) });
}

export const hasAspect = (id: string, aspect: Aspect): boolean =>
  !!tasks.find((task) => task.id === id)?.aspects.some(({ taskAspect, enabled }) => taskAspect === aspect && enabled);
