import type { Amount, Identifier } from "@/base-models/values";

/** A kind of file that a party can upload: what the files contain and how they are approved. */
export interface FileIdentifier {
  fileIdentifier: string;
  description: string;
  partyId: Identifier;
  partyName: string;
  /**
   * `ITG`: internal transfers, `DTF`: domestic transfers, `MIX`: both, `BLR`: billers, `INV`: invoices, `VAC`: virtual accounts, `VAS`:
   * structures of virtual accounts, `VID`: remitter IDs. Files of any other type contain payees.
   */
  transactionType: "ITG" | "DTF" | "MIX" | "BLR" | "INV" | "VAC" | "VAS" | "VID" | (string & {});
  fileTemplate: string;
  /** `SDMC`: all payments debit one account. */
  accountingType: "SDMC" | (string & {});
  /** `TXT`: comma-separated text, `ALL`: also XML and spreadsheets. */
  formatType: "TXT" | "ALL";
  /** `R`: each record separately, `F`: the file as a whole. */
  approvalType: "R" | "F";
  ppTolerance: number;
  maxNoOfRecords: number;
  debitAccountNumber?: Identifier;
}

/** A kind of file that a user can upload, and whether the user can see the confidential data in it. */
export interface FileMapping {
  fileIdentifier: string;
  sensitiveCheck: boolean;
}

export type FileRecordStatus =
  "UPLOADED" | "VERIFIED" | "PENDING" | "APPROVED" | "COMPLETED" | "FAILED" | "EXPIRED" | "REJECTED" | "DELETED" | "ERROR";

/** The columns of a file's template. */
type Column =
  | "debitAccount"
  | "creditAccount"
  | "beneficiaryName"
  | "bankCode"
  | "network"
  | "valueDate"
  | "remarks"
  | "beneficiaryType"
  | "accountType"
  | "accountName"
  | "accountNumber"
  | "nickname"
  | "accessType"
  | "payVia"
  | "bankName"
  | "payableAt"
  | "branch"
  | "city"
  | "country"
  | "billerName"
  | "category"
  | "type"
  | "location"
  | "invoiceNumber"
  | "invoiceDate"
  | "invoiceDueDate"
  | "buyerId"
  | "programCode"
  | "currency"
  | "invoiceAmount"
  | "discountPercentage"
  | "taxPercentage"
  | "poNumber"
  | "paymentTerms"
  | "virtualEntityId"
  | "virtualAccountNo"
  | "virtualAccountName"
  | "product"
  | "realAccountNo"
  | "structureCode"
  | "structureName"
  | "accounts"
  | "remitterListId"
  | "remitterListName"
  | "remitterId"
  | "remitterIdTo"
  | "validFrom"
  | "validTo";

/** A record in an uploaded file, e.g. a payment, a payee, a biller or an invoice. */
export interface FileRecord extends Partial<Record<Column, string>> {
  recRefId: string;
  fileRefId: string;
  fileName: string;
  line: number;
  status: FileRecordStatus;
  errors?: string[];
  reason?: string;
  referenceNumber?: string;
  transactionId?: string;
  amount?: Amount;
}
