import type { Answer } from "@/base-models/request";
import { batchCalls } from "@/base-models/service/batch-calls";
import { baseService, fetchList } from "@/base-models/service-base";
import { fetchBankConfiguration } from "@/records/banks";
import { nls } from "./texts";

/** A payment network, with its position in the order in which networks are suggested. */
export interface NetworkPriority {
  networkType: string;
  priority: number | null;
}

export const preferences = { url: "maintenances/payments/networkPreferences" } as const;

export const fetchPriority = (): Promise<NetworkPriority[]> => fetchList("networkPreferences", preferences);

export const setPriority = (networkPreferences: NetworkPriority[]): Promise<Answer> =>
  baseService.add({ ...preferences, body: { networkPreferences } });

export const fetchRegion = async (): Promise<string> => (await fetchBankConfiguration()).region;

/** Something that the bank can consider when it suggests a payment network, such as the network's limits. */
export interface RuleParameter {
  propertyId: "DAILY_MONTHLY_LIMIT" | "NETWORK_SPECIFIC_LIMIT" | "PAYEE_BANK_NETWORK_SUPPORT" | "WORKING_WINDOW" | (string & {});
  propertyValue: "Y" | (string & {});
  environmentId?: string;
  factoryShippedFlag?: "Y" | "N";
  propertyComments?: string;
}

/** Reads the parameters in the order in which the bank lists them. Each needs a request of its own, and all are sent in one batch. */
export async function fetchRule(): Promise<RuleParameter[]> {
  const listed: { categoryId: string; propertyId: string }[] = await fetchList("configResponseList", {
    url: "configurations/base/NetworkType/properties",
    optional: true,
  });
  if (!listed.length) return [];
  const { parts } = await batchCalls(() =>
    listed.map(
      ({ categoryId, propertyId }): Promise<RuleParameter[]> =>
        fetchList("configResponseList", { url: "configurations/variable/{categoryId}/properties/", query: { propertyId } }, { categoryId }),
    ),
  );
  return parts.flatMap(({ answer }) => answer?.slice(0, 1) ?? []);
}

const rule = { url: "configurations/variable/NetworkType/properties" } as const;

/** The address of one parameter, as in requests that await approval. */
export const ruleParameter = { url: `${rule.url}?propertyId={propertyId}` } as const;

const updateParameter = ({ propertyId, propertyValue, environmentId, factoryShippedFlag, propertyComments }: RuleParameter) => {
  const changed = { propertyId, propertyValue, environmentId, factoryShippedFlag, propertyComments };
  return baseService.update({ ...rule, body: { categoryId: "NetworkType", configRequestList: [changed] } });
};

const { propertyList } = nls.networkRule;
export const nameOf = (id: string): string => propertyList[id as keyof typeof propertyList] ?? id;

/** Saves the parameters. The bank accepts only one per request. */
export const updateNetworkRule = (rule: readonly RuleParameter[]): Promise<Answer> =>
  rule.length > 1
    ? batchCalls(() => rule.map(updateParameter), { names: rule.map(({ propertyId }) => nameOf(propertyId)) })
    : updateParameter(rule[0]!);
