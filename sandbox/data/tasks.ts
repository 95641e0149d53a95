import type { CatalogueTask, TaskAspect } from "@/records/tasks";
import { stored } from "../server/state";

/** What the bank does about a transaction besides carrying it out. */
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

/** Payments for which the customer says what they are for. */
const transfers = new Set(["PC_F_INTRNL", "PC_F_DOM", "PC_F_IT", "PC_F_SELF"]);

/** What not everybody may do who has to do with an account, such as a joint holder or a guardian. */
const byRelationship = new Set(
  "CH_I_IC CH_N_ASR CH_N_CBR CH_N_CIN TD_I_IC TD_F_RTD TD_F_PRTD LN_I_IC LN_F_LRP CC_N_CST CC_N_PIN CC_N_RPL".split(" "),
);

export interface TaskRecord extends CatalogueTask {
  aspects: (TaskAspect & { taskAspect: Aspect })[];
}

/** What the middle of a task's code tells of it. */
export const taskTypes: Record<string, RegExp> = {
  FINANCIAL: /^([A-Z]+_A?F_|CZMTCR)/, // what merchants hand over has a code of its own kind
  AMOUNT_FINANCIAL: /^((EB|FX|TF)_F|[A-Z]+_AF)_/,
  NONFINANCIAL: /^[A-Z]+_N/,
  ADMINISTRATION: /^[A-Z]+_M/,
  MAINTENANCE: /^[A-Z]+_M/,
};

/** What concerns the user alone, such as a PIN of his own: he does it in any role. */
export const ownTasks = new Set<string>();

/** The catalogue of transactions, as the areas state them. */
export const tasks = stored((): TaskRecord[] => [], true);

/** `only` is for what is told apart for one purpose: nothing else ever asks by its code. */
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
