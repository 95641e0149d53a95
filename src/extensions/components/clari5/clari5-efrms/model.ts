import type { Answer } from "@/framework/base-models/request";
import { baseService, fetchList } from "@/framework/base-models/service-base";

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
    data: JSON.stringify({ fraudChecks: checks.map(({ transactionName: _, ...check }) => check) }),
  });
