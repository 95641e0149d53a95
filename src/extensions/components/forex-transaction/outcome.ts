import { format } from "@/base-models/formatters";
import type { FollowUp, TransactionOutcome } from "@/framework/elements/api/confirm-screen/confirmation";
import { nls as generic } from "@/resources/nls/generic";
import type { Taken } from "./model";

/** The bank's own words once it has taken a beneficiary in; whatever else has come of the request, the usual ones hold. */
export const bankWords =
  (text: string) =>
  ({ status, transactionResponse, transactionID }: TransactionOutcome): string | undefined => {
    const { fxbeneficiaryDTO } = transactionResponse as Taken;
    return status === "AUTO_AUTH" && fxbeneficiaryDTO?.beneId ? format(text, { refnumber: transactionID }) : undefined;
  };

/** Whoever has read what became of a beneficiary goes on with the others. */
export const toList: FollowUp = {
  label: generic.common.ok,
  opens: "forex-beneficiaries",
};
