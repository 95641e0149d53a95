import { baseService } from "@/base-models/service-base";
import type { DepositAmendment } from "@/records/deposits";

/** Asks the bank whether the change is allowed, before the customer reviews it. */
export const amendPolicyCheck = (amendment: DepositAmendment): Promise<unknown> =>
  baseService.update(
    { url: "tdredeempolicy/{accountId}/amend", version: "cz/v1", body: amendment, repeatable: true },
    { accountId: amendment.id.value },
  );
