import type { Amount } from "@/base-models/values";
import { now } from "../server/clock";
import { newReference } from "../server/reference";
import { stored } from "../server/state";
import { inr } from "./amounts";
import { day } from "./dates";
import { type Party, parties } from "./parties";

export type ReceiptKind = "ARMY" | "PM" | "D" | "I";

/** The receipt for a donation to a relief fund, or for a direct (`D`) or indirect (`I`) tax. */
export interface Receipt {
  kind: ReceiptKind;
  partyId: string;
  hostRefNo: string;
  txnDateTime: string;
  amount: Amount;
  name: string;
  panCard?: string;
  emailId?: string;
  mobileNo?: string;
  phoneNo?: string;
  address1?: string;
  address2?: string;
  city?: string;
  state?: string;
  country?: string;
  /** The address of the branch that keeps the account. */
  branchAddress1?: string;
  branchAddress2?: string;
}

const newReceipt = (
  kind: ReceiptKind,
  { id, personalDetails, identifications }: Party,
  amount: Amount,
  details: Partial<Receipt>,
): Receipt => ({
  kind,
  partyId: id.value,
  hostRefNo: newReference(12),
  txnDateTime: now().toISOString(),
  amount,
  name: personalDetails.fullName,
  panCard: identifications[0]?.id,
  emailId: personalDetails.email,
  mobileNo: personalDetails.mobileNumber,
  ...details,
});

export const receipts = stored((): Receipt[] => [
  newReceipt("ARMY", parties.asha, inr(500), { hostRefNo: "412000000101", txnDateTime: day(-200) }),
  newReceipt("D", parties.asha, inr(12_400), { hostRefNo: "412000000102", txnDateTime: day(-90) }),
  newReceipt("I", parties.company, inr(86_250.5), { hostRefNo: "900000000103", txnDateTime: day(-30) }),
]);

/** Saves a receipt, so that the customer can print it again. */
export function receive(...paid: Parameters<typeof newReceipt>): Receipt {
  const receipt = newReceipt(...paid);
  receipts.unshift(receipt);
  return receipt;
}
