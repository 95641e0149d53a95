import { format } from "@/base-models/formatters";
import type { FollowUp, TransactionOutcome } from "@/framework/elements/api/confirm-screen/confirmation";
import { nls as generic } from "@/resources/nls/generic";
import type { Taken } from "./model";

/**
 * Returns the bank's own message once a beneficiary has been added, changed or deleted. For any other outcome it returns nothing, and the
 * usual message is shown.
 */
export const bankWords =
  (text: string) =>
  ({ status, transactionResponse, transactionID }: TransactionOutcome): string | undefined => {
    const { fxbeneficiaryDTO } = transactionResponse as Taken;
    return status === "AUTO_AUTH" && fxbeneficiaryDTO?.beneId ? format(text, { refnumber: transactionID }) : undefined;
  };

/** Leads from the confirm screen back to the list of beneficiaries. */
export const toList: FollowUp = {
  label: generic.common.ok,
  opens: "forex-beneficiaries",
};
