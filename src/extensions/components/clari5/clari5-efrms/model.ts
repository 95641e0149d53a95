import type { Answer } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";

const version = "cz/v1";

export type Range = "INTERNAL" | "EXTERNAL";
type Flag = "Y" | "N";

/** The ways in which the external fraud service is asked about a kind of transaction. */
export interface FraudCheck {
  taskCode: string;
  transactionName: string;
  enque: Flag;
  decide: Flag;
}

export const fetchChecks = (set: Range): Promise<FraudCheck[]> => fetchList("fraudChecks", { url: "fraudChecks", query: { set }, version });

export const saveChecks = (checks: readonly FraudCheck[]): Promise<Answer> =>
  baseService.update({
    url: "fraudChecks",
    version,
    body: { fraudChecks: checks.map(({ transactionName: _, ...check }) => check) },
  });
