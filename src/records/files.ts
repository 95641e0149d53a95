import type { Amount, Identifier } from "@/base-models/values";

/** What a party's files of one kind hold, and how they are approved. */
export interface FileIdentifier {
  fileIdentifier: string;
  description: string;
  partyId: Identifier;
  partyName: string;
  /** Payments of some kind or, with a template of their own, billers, invoices and what virtual accounts are made of; others hold payees. */
  transactionType: "ITG" | "DTF" | "MIX" | "BLR" | "INV" | "VAC" | "VAS" | "VID" | (string & {});
  fileTemplate: string;
  /** "SDMC": all payments debit one account. */
  accountingType: "SDMC" | (string & {});
  /** "TXT": comma-separated text; "ALL": XML and spreadsheets, too. */
  formatType: "TXT" | "ALL";
  /** Record by record, or the file as a whole. */
  approvalType: "R" | "F";
  ppTolerance: number;
  maxNoOfRecords: number;
  debitAccountNumber?: Identifier;
}

/** Which identifiers a user may upload files for, and whether he sees what is confidential in them. */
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

/** A payment, a payee, a biller, an invoice or something else of a file. */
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
