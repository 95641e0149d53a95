import type { Identifier } from "@/records/values";

/** What a party's files of one kind hold, and how they are approved. */
export interface FileIdentifier {
  fileIdentifier: string;
  description: string;
  partyId: Identifier;
  partyName: string;
  transactionType: string;
  fileTemplate: string;
  accountingType: string;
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
