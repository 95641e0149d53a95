import { emptyToNull } from "@/base-models/left-out";
import { baseService } from "@/base-models/service-base";
import type { DepositAmendment } from "@/records/deposits";

/** Asks the bank whether the change is allowed, before the customer reviews it. It wants the whole record. */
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
