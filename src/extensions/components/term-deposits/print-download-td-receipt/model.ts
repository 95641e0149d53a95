/*
 * Identifies the receipt of a deposit and fetches it, either as data to show or as a PDF to
 * download. `keyOf` comes first, since both requests send its key to the same address and differ
 * in the media type and the language they add.
 */
import { baseService } from "@/base-models/service-base";
import type { Amount, Tenure } from "@/base-models/values";
import { findBranch } from "@/records/branches";
import type { Deposit } from "@/records/deposits";

const version = "cz/v1";

export interface Receipt {
  customerName: string;
  customerId: string;
  modeOfOperation: string;
  address: string;
  tdAccountNumber: string;
  depositNumber: string;
  productName: string;
  branchName: string;
  branchCode: string;
  nomineeName?: string;
  maturityInstruction: string;
  tenure: Tenure;
  interestRate: number;
  principalAmount: Amount;
  valueDate: string;
  maturityDate: string;
  maturityAmount: Amount;
  /**
   * Accepts any other text too, while editors still suggest the three known values.
   */
  status: "ACTIVE" | "CLOSED" | "MATURED" | (string & {});
}

/** The details that identify a receipt. */
interface ReceiptKey {
  customerId: string;
  accountNo: string;
  depositNo: string;
  branchName: string;
  branchCode: string;
}

const url = "tdRecipientDetails/download";

export async function keyOf({ id, partyId, depositNumber = "", branchCode = "" }: Deposit): Promise<ReceiptKey> {
  const branch = await findBranch(branchCode);
  // A deposit without a `partyId` makes this throw. An unknown branch only leaves the name empty.
  return { customerId: partyId!.value, accountNo: id.value, depositNo: depositNumber, branchName: branch?.branchName ?? "", branchCode };
}

export const fetchReceipt = (key: ReceiptKey): Promise<Receipt> => baseService.fetch({ url, query: { ...key }, version });

/** The document is only available in English. */
export const downloadReceipt = (key: ReceiptKey): Promise<unknown> =>
  baseService.downloadFile({ url, query: { ...key, media: "application/pdf", locale: "en" }, version });
