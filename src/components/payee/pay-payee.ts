import { configuration } from "@/base-models/constants/constants";
import type { DashboardContext } from "@/framework/dashboard-context";
import { type Payee, payeeByMobile, payeeExtension, payeeSegments } from "@/records/payees";

/** What the transfer is told of the payee that it shall pay. It reads the rest by the id. */
export interface TransferDataPayee {
  id: string;
  payeeType: string;
  groupId: string;
  name: string;
  isStandingInstruction: boolean;
  /** Of a retail customer's payee at another bank: how it is paid. */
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

/** Leads to a transfer to this payee: for private customers inside the payments area. Drafts and UPI have forms of their own. */
export function payPayee(dashboard: DashboardContext, payee: Payee): void {
  if (payee.payeeType === "DEMANDDRAFT" || payee.payeeType === "VPA") {
    dashboard.loadNamed(payee.payeeType === "VPA" ? "transfer-payee-upi" : "issue-demand-draft", { payeeId: payee.id });
    return;
  }
  const transferDataPayee = transferDataOf(payee);
  if (configuration.userSegment === "CORP") dashboard.loadNamed("payments-money-transfer", { transferDataPayee });
  else dashboard.loadNamed("manage-accounts", { applicationType: "payments", defaultTab: "payments-money-transfer", transferDataPayee });
}
