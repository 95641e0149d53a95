import { emptyToNull } from "@/base-models/left-out";
import { baseService } from "@/base-models/service-base";
import type { DepositAmendment } from "@/records/deposits";

/** Checks whether the bank allows the change, before the customer reviews it. The bank expects the whole record. */
export const amendPolicyCheck = (amendment: DepositAmendment): Promise<unknown> =>
  baseService.update(
    {
      url: "tdredeempolicy/{accountId}/amend",
      version: "cz/v1",
      body: emptyToNull({ rollOverAmount: { amount: null, currency: null }, ...amendment }),
      repeatable: true,
    },
    { accountId: amendment.id.value },
  );
