import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";

export type Range = "INTERNAL" | "EXTERNAL";
type Flag = "Y" | "N";

/** How the fraud service is asked about a transaction. */
export interface FraudCheck {
  taskCode: string;
  transactionName: string;
  enque: Flag;
  decide: Flag;
}

export const fetchChecks = async (set: Range): Promise<FraudCheck[]> => {
  const { fraudChecks }: { fraudChecks: FraudCheck[] } = await baseService.fetch({ url: "fraudChecks", query: { set }, version: "cz/v1" });
  return fraudChecks;
};

export const saveChecks = (checks: readonly FraudCheck[]): Promise<Answer> =>
  baseService.update({
    url: "fraudChecks",
    version: "cz/v1",
    data: JSON.stringify({ fraudChecks: checks.map(({ transactionName: _, ...check }) => check) }),
  });
