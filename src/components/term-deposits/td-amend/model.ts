import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { Identifier } from "@/records/values";
import type { MaturityRequest } from "../maturity";

export interface Amendment extends MaturityRequest {
  id: Identifier;
  module?: string;
}

export const amendTD = ({ value: accountId }: Identifier, amendment: Partial<Amendment>): Promise<Answer> =>
  baseService.update({ url: "accounts/deposit/{accountId}", data: JSON.stringify(amendment) }, { accountId });

/** Asks the bank whether the change is allowed, before the customer reviews it. */
export const amendPolicyCheck = (amendment: Amendment): Promise<unknown> =>
  baseService.update(
    { url: "tdredeempolicy/{accountId}/amend", version: "cz/v1", data: JSON.stringify(amendment), repeatable: true },
    { accountId: amendment.id.value },
  );
