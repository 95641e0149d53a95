import type { Answer } from "@/base-models/request";
import { batchCalls } from "@/base-models/service/batch-calls";
import { baseService, fetchList } from "@/base-models/service-base";
import { fetchBankConfiguration } from "@/records/banks";
import { nls } from "./texts";

/** A network between banks, with its place in the order in which they are suggested. */
export interface NetworkPriority {
  networkType: string;
  priority: number | null;
}

export const preferences = { url: "maintenances/payments/networkPreferences" } as const;

export const fetchPriority = (): Promise<NetworkPriority[]> => fetchList("networkPreferences", preferences);

export const setPriority = (networkPreferences: NetworkPriority[]): Promise<Answer> =>
  baseService.add({ ...preferences, body: { networkPreferences } });

export const fetchRegion = async (): Promise<string> => (await fetchBankConfiguration()).region;

/** What the bank looks at when it suggests a network. */
export interface RuleParameter {
  propertyId: "DAILY_MONTHLY_LIMIT" | "NETWORK_SPECIFIC_LIMIT" | "PAYEE_BANK_NETWORK_SUPPORT" | "WORKING_WINDOW" | (string & {});
  propertyValue: "Y" | (string & {});
  environmentId?: string;
  factoryShippedFlag?: "Y" | "N";
  propertyComments?: string;
}

/** The parameters in the order in which the bank lists them, each read by itself, all in one call. */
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

/** One parameter of the rule, as a request is told that waits for approval. */
export const ruleParameter = { url: `${rule.url}?propertyId={propertyId}` } as const;

const updateParameter = ({ propertyId, propertyValue, environmentId, factoryShippedFlag, propertyComments }: RuleParameter) => {
  const changed = { propertyId, propertyValue, environmentId, factoryShippedFlag, propertyComments };
  return baseService.update({ ...rule, body: { categoryId: "NetworkType", configRequestList: [changed] } });
};

const { propertyList } = nls.networkRule;
export const nameOf = (id: string): string => propertyList[id as keyof typeof propertyList] ?? id;

/** The bank takes one parameter in a request. */
export const updateNetworkRule = (rule: readonly RuleParameter[]): Promise<Answer> =>
  rule.length > 1
    ? batchCalls(() => rule.map(updateParameter), { names: rule.map(({ propertyId }) => nameOf(propertyId)) })
    : updateParameter(rule[0]!);
