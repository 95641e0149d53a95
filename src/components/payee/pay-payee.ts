import { configuration } from "@/base-models/constants/constants";
import type { DashboardContext } from "@/framework/dashboard-context";
import type { ScreenName } from "@/framework/screen";
import { type Payee, payeeByMobile, payeeExtension, payeeSegments } from "@/records/payees";

/** Details of a payee that are passed to the transfer form. The form reads the others by the ID. */
export interface TransferDataPayee {
  id: string;
  payeeType: string;
  groupId: string;
  name: string;
  isStandingInstruction: boolean;
  /** How a private customer's payee at another bank is paid by IMPS: by mobile number and MMID, or by account number. */
  transferMode?: "IMPS-MMID" | "DOMESTIC" | null;
  mobileNo?: string;
  mmid?: string;
}

function transferDataOf(payee: Payee): TransferDataPayee {
  const { id, groupId, payeeType, payeeName: name, accountNumber } = payee;
  const data = { id, groupId, payeeType: payeeSegments[payeeType], name, isStandingInstruction: false };
  if (payeeType !== "DOMESTIC") return data;
  if (configuration.userSegment === "CORP" || payee.domesticPayeeType !== "INDIA") return { ...data, transferMode: null };
  const imps = payeeExtension(payee, "impsType") === "IMPS-I" && (accountNumber === payeeByMobile ? "IMPS-MMID" : "DOMESTIC");
  return {
    ...data,
    transferMode: imps || null,
    mobileNo: payeeExtension(payee, "impsValue"),
    mmid: payeeExtension(payee, "impsValue1"),
  };
}

const ownForms: Record<string, ScreenName> = { DEMANDDRAFT: "issue-demand-draft", VPA: "transfer-payee-upi" };

/** Returns the form for payments to a payee. Demand drafts and UPI payments have their own. */
export const formToPay = ({ payeeType }: Payee): ScreenName => ownForms[payeeType] ?? "payments-money-transfer";

/** Opens the form for a payment to this payee. For private customers, transfers are part of the payments area. */
export function payPayee(dashboard: DashboardContext, payee: Payee): void {
  const form = formToPay(payee);
  const transferDataPayee = transferDataOf(payee);
  if (ownForms[payee.payeeType]) dashboard.loadNamed(form, { payeeId: payee.id });
  else if (configuration.userSegment === "CORP") dashboard.loadNamed(form, { transferDataPayee });
  else dashboard.loadNamed("manage-accounts", { applicationType: "payments", defaultTab: form, transferDataPayee });
}
