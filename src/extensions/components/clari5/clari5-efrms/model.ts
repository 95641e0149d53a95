import type { Answer } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";

export type Range = "INTERNAL" | "EXTERNAL";
type Flag = "Y" | "N";

/** How the fraud service is asked about a transaction. */
export interface FraudCheck {
  taskCode: string;
  transactionName: string;
  enque: Flag;
  decide: Flag;
}

export const fetchChecks = (set: Range): Promise<FraudCheck[]> =>
  fetchList("fraudChecks", { url: "fraudChecks", query: { set }, version: "cz/v1" });

export const saveChecks = (checks: readonly FraudCheck[]): Promise<Answer> =>
  baseService.update({
    url: "fraudChecks",
    version: "cz/v1",
    body: { fraudChecks: checks.map(({ transactionName: _, ...check }) => check) },
  });
