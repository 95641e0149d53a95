import { bidi } from "@/base-models/formatters";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { valueAsText } from "@/framework/elements/api/display/value";

export interface LimitOffer {
  id: string;
  description: string;
  /** The highest amount of a single transaction. */
  maximum: Amount;
  onlyAtBranch: boolean;
}

export const offerText = ({ description, maximum }: LimitOffer): string => bidi`${description}, ${valueAsText(maximum)}`;

/** The highest limit that customers can have without going to their branch. */
export const mostOnline = (packages: readonly LimitOffer[] = []): string => {
  const [most] = packages.filter(({ onlyAtBranch }) => !onlyAtBranch).sort((one, other) => other.maximum.amount - one.maximum.amount);
  return valueAsText(most?.maximum);
};

interface CustomerLimit {
  current?: LimitOffer;
  packages?: LimitOffer[];
  /** True if the customer has requested the current limit package, or the next one. */
  isOwnChoice: boolean;
  next?: { packageId: string; effectiveDate: string };
}

const resource = { url: "customerLimit", version: "cz/v1" } as const;

export const fetchCustomerLimit = (): Promise<CustomerLimit> => baseService.fetch({ ...resource });
export const changeLimit = (packageId: string): Promise<Answer> => baseService.add({ ...resource, body: { packageId } });
export const deleteLimit = (): Promise<Answer> => baseService.remove(resource);
