import type { Amount } from "@/base-models/values";
import type { FileIdentifier as AppFileIdentifier, FileMapping as AppFileMapping } from "@/records/files";
import { accounts } from "../../data/accounts";
import { openKey } from "../../data/parties";
import type { User } from "../../data/users";
import type { TransactionDTO } from "../../server/approval";
import { stored } from "../../server/state";

/** Kinds of records that a file can contain, by the bank's codes. */
export const transactionTypes = {
  ITG: "Internal Funds Transfer",
  DTF: "Domestic Funds Transfer",
  MIX: "Mixed Funds Transfer",
  IP: "Internal Beneficiary",
  DP: "Domestic Beneficiary",
  MPY: "Mixed Beneficiary",
  BLR: "Biller",
  INV: "Invoices",
  VAC: "Virtual Accounts",
  VAS: "Virtual Accounts Structures",
  VID: "Remitter IDs",
};
export type TransactionType = keyof typeof transactionTypes;

const codes = {
  ITG: "FU_F_IF",
  DTF: "FU_F_DF",
  MIX: "FU_F_MF",
  IP: "FU_N_IP",
  DP: "FU_N_DP",
  MPY: "FU_N_MP",
  BLR: "FU_N_BL",
  INV: "FU_N_IN",
  VAC: "FU_N_VA",
  VAS: "FU_N_VS",
  VID: "FU_N_VI",
};

/** The code of the transaction that is approved and limited: a whole file, or each of its records. */
export const codeOf = (type: TransactionType, level: "F" | "R" = "F") => `${codes[type]}${level === "F" ? "T" : "R"}`;

/** True if files of this type contain payments. Others move no money. */
export const isFinancial = (type: TransactionType) => ["ITG", "DTF", "MIX"].includes(type);

/** Defines one kind of file that a party can upload: what it contains and how it's approved. */
export interface FileIdentifier extends AppFileIdentifier {
  transactionType: TransactionType;
  /** `SDMC` if one account pays for all records, `MDMC` if each record names its own. */
  accountingType: "SDMC" | "MDMC";
}

interface FileMapping extends AppFileMapping {
  userName: string;
}

export interface FileRecord {
  recRefId: string;
  /** The line of the file on which the record begins. */
  line: number;
  fields: Record<string, string>;
  /** The record's faults. If there are any, it isn't processed. */
  errors: string[];
  amount?: Amount;
  /** The record's own request, if the file is approved record by record. */
  transaction?: TransactionDTO;
  result?: { succeeded: boolean; reason?: string; referenceNumber?: string };
}

export interface UploadedFile {
  fileRefId: string;
  fileName: string;
  content: string;
  partyId: string;
  createdBy: string;
  uploadDate: string;
  identifier: FileIdentifier;
  /** Undefined until the bank has checked the file. */
  records?: FileRecord[];
  /** Why the bank can't process the file as a whole, e.g. because too many records have faults. */
  reason?: string;
  deleted?: boolean;
  transaction?: TransactionDTO;
  /** Creates the records of a large sample when they are first needed. */
  fill?(): void;
}

const party = (partyId: string, partyName: string) => ({ partyId: openKey(partyId), partyName });
const company = party("000900", "Sample Textiles Ltd");
const payroll = () => accounts.find(({ id }) => id.value === "100300009002")!.id;

export const fileIdentifiers = stored((): FileIdentifier[] => {
  const common = { accountingType: "MDMC", formatType: "TXT", approvalType: "R", ppTolerance: 50, maxNoOfRecords: 1_000 } as const;
  return [
    {
      ...company,
      ...common,
      fileIdentifier: "SUPPLIERS",
      description: "Payments to suppliers",
      transactionType: "DTF",
      fileTemplate: "TRANSFER",
    },
    {
      ...company,
      ...common,
      fileIdentifier: "SALARIES",
      description: "Monthly salaries of all mills and offices, from the payroll account",
      transactionType: "MIX",
      fileTemplate: "TRANSFER",
      accountingType: "SDMC",
      approvalType: "F",
      maxNoOfRecords: 10_000,
      debitAccountNumber: payroll(),
    },
    {
      ...company,
      ...common,
      fileIdentifier: "INTERNALXML",
      description: "Transfers within the bank",
      transactionType: "ITG",
      fileTemplate: "TRANSFER",
      formatType: "ALL",
      ppTolerance: 100,
    },
    {
      ...company,
      ...common,
      fileIdentifier: "PAYEES",
      description: "New beneficiaries",
      transactionType: "MPY",
      fileTemplate: "PAYEE",
      maxNoOfRecords: 100,
    },
    {
      ...company,
      ...common,
      fileIdentifier: "INVOICES",
      description: "Invoices to buyers",
      transactionType: "INV",
      fileTemplate: "INVOICE",
      maxNoOfRecords: 500,
    },
    ...(
      [
        ["VACCOUNTS", "New virtual accounts", "VAC", "VIRTUAL_ACCOUNT"],
        ["VSTRUCTURES", "Structures of virtual accounts", "VAS", "VIRTUAL_STRUCTURE"],
        ["REMITTERS", "New remitter IDs", "VID", "REMITTER_ID"],
      ] as const
    ).map(([fileIdentifier, description, transactionType, fileTemplate]) => ({
      ...company,
      ...common,
      fileIdentifier,
      description,
      transactionType,
      fileTemplate,
    })),
    {
      ...company,
      ...common,
      fileIdentifier: "UNMAPPED",
      description: "Not mapped yet",
      transactionType: "DTF",
      fileTemplate: "TRANSFER",
    },
    {
      ...party("000001", "Head Office"),
      ...common,
      fileIdentifier: "BILLERS",
      description: "Billers of the network",
      transactionType: "BLR",
      fileTemplate: "BILLER",
    },
  ];
});

export const fileMappings = stored((): FileMapping[] => [
  { userName: "maker", fileIdentifier: "SUPPLIERS", sensitiveCheck: true },
  { userName: "maker", fileIdentifier: "SALARIES", sensitiveCheck: true },
  { userName: "maker", fileIdentifier: "INTERNALXML", sensitiveCheck: true },
  { userName: "maker", fileIdentifier: "PAYEES", sensitiveCheck: true },
  { userName: "maker", fileIdentifier: "INVOICES", sensitiveCheck: true },
  { userName: "maker", fileIdentifier: "VACCOUNTS", sensitiveCheck: true },
  { userName: "maker", fileIdentifier: "VSTRUCTURES", sensitiveCheck: true },
  { userName: "maker", fileIdentifier: "REMITTERS", sensitiveCheck: true },
  { userName: "approver", fileIdentifier: "SUPPLIERS", sensitiveCheck: true },
  { userName: "approver", fileIdentifier: "SALARIES", sensitiveCheck: false },
  { userName: "founder", fileIdentifier: "SUPPLIERS", sensitiveCheck: true },
  { userName: "adminmaker", fileIdentifier: "BILLERS", sensitiveCheck: true },
]);

export const uploadedFiles = stored((): UploadedFile[] => []);

/** The identifiers that a user may upload files for. */
export const identifiersOf = ({ userName }: User): FileIdentifier[] =>
  fileMappings
    .filter((mapping) => mapping.userName === userName)
    .flatMap(({ fileIdentifier }) => fileIdentifiers.filter((one) => one.fileIdentifier === fileIdentifier));
