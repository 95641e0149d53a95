import { enumeration } from "@/base-models/calls/enumeration";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { unlessLate } from "@/base-models/calls/unless-late";
import { type Answer, omitEmpty, type Query } from "@/base-models/request";
import { baseService, fetchList, fetchOnlyList, fetchRecord } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import type { Option } from "@/framework/elements/api/display/options";
import type { FileIdentifier, FileMapping, FileRecord, FileRecordStatus } from "@/records/files";

export interface UploadedFile {
  fileRefId: string;
  fileName: string;
  fileIdentifier: string;
  description: string;
  transactionType: "BLR" | "ITG" | "DTF" | "MIX" | (string & {});
  approvalType: "R" | "F";
  uploadDate: string;
  createdBy: string;
  noOfRecords: number;
  totalAmount?: Amount;
  status: FileRecordStatus;
  /** How many records are in each state. */
  counts?: Partial<Record<FileRecordStatus, number>>;
  /** What is wrong with the file as a whole. It is then no request, however well it has arrived. */
  reason?: string;
  transactionId?: string;
}

/** What the codes of an identifier mean. */
export interface Codes {
  approvalTypes: readonly Option[];
  formatTypes: readonly Option[];
  accountingTypes: readonly Option[];
  transactionTypes: readonly Option[];
}

const sample = (name: string) => `design-dashboard/data/corporateDashboard/bulk-file-upload/${name}`;

/** They only explain an identifier: without one of them, its codes say for themselves what they can. */
const codesOf = <Name extends string>(name: Name, document: string): Promise<readonly Option[]> =>
  unlessFailed(() => enumeration(name, undefined, sample(document)), []);

export async function fetchCodes(): Promise<Codes> {
  const [approvalTypes, formatTypes, accountingTypes, transactionTypes] = await Promise.all([
    codesOf("approvalTypes", "approval-types"),
    codesOf("formatTypes", "format-types"),
    codesOf("accountingTypes", "accounting-types"),
    codesOf("transactionTypes", "transactionTypes"),
  ]);
  return { approvalTypes, formatTypes, accountingTypes, transactionTypes };
}

/** Files in comma-separated text, or in any format that the bank reads. What a bank has beside these, it checks by itself. */
export const fileTypes: Partial<Record<string, string[]>> = { TXT: ["csv", "txt"], ALL: ["csv", "xml", "xls", "xlsx"] };

/** "CSV,TXT" */
export const typesShown = (formatType: string): string | undefined => fileTypes[formatType]?.join(",").toUpperCase();

/** The identifiers that the user may upload files for. */
export const fetchOwnIdentifiers = (): Promise<FileIdentifier[]> =>
  fetchOnlyList({
    url: "fileUploads/userFileIdentifiersMappings",
    mockedUrl: sample("userFileIdentifiersMappings"),
  });

export const downloadTemplate = (fileIdentifier: string): Promise<void> =>
  baseService.downloadFile({ url: "fileUploads/userFileIdentifiersMappings/{fileIdentifier}/template" }, { fileIdentifier });

function send(fileIdentifier: string, file: File, total: Amount | null): Promise<Answer<{ fileRefId: string }>> {
  const form = { file, FI: fileIdentifier };
  if (!total) return baseService.uploadFile({ url: "fileUploads/files", form });
  const { amount, currency } = total;
  return baseService.uploadFile({ url: "fileUploads/files", version: "cz/v1", form: { ...form, amount: `${amount}`, currency } });
}

/** A file that has just arrived. What the bank has found in it is told where it could be read. */
export type SentFile = Pick<UploadedFile, "fileRefId" | "fileIdentifier" | "description" | "fileName"> & Partial<UploadedFile>;

/** Sends a file, with what its payments come to. */
export async function uploadDocument(identifier: FileIdentifier, file: File, total: Amount | null): Promise<SentFile> {
  const { fileIdentifier, description } = identifier;
  const { fileRefId } = await send(fileIdentifier, file, total);
  return (await unlessLate(() => fetchFile(fileRefId))) ?? { fileRefId, fileIdentifier, description, fileName: file.name };
}

export const fetchFiles = <Criteria extends Query>(criteria: Criteria): Promise<UploadedFile[]> =>
  fetchList("files", { url: "fileUploads/files", query: omitEmpty(criteria) as Criteria });

/** Of these the bank makes nothing any more, but for what it has carried out already. */
const ended: FileRecordStatus[] = ["REJECTED", "EXPIRED", "FAILED", "DELETED", "ERROR"];

/** The file that was sent before under the same name, for the same sum. */
export async function fetchSame({ fileIdentifier }: FileIdentifier, { name }: File, { amount }: Amount): Promise<UploadedFile | undefined> {
  const files = await unlessFailed(() => fetchFiles({ fileIdentifier, fileName: name }), []);
  return files.find(
    ({ fileName, totalAmount, status, counts = {} }) =>
      fileName === name && totalAmount?.amount === amount && (!ended.includes(status) || !!counts.COMPLETED || !!counts.APPROVED),
  );
}

/** How far a file has come is told as of now, also where its request is looked at after the decision. */
const headers = { "X-Reviewed-Transaction": "" } as const;

export const fetchFile = (fileRefId: string): Promise<UploadedFile> =>
  fetchRecord("file", { url: "fileUploads/files/{fileRefId}", headers }, { fileRefId });

const deleted = new Set<string>();

export async function deleteFile(fileRefId: string): Promise<void> {
  await baseService.remove({ url: "fileUploads/files/{fileRefId}" }, { fileRefId });
  deleted.add(fileRefId);
}

/** Whether the user has deleted it: no page tells of it any more. */
export const isDeleted = ({ fileRefId }: Pick<UploadedFile, "fileRefId">): boolean => deleted.has(fileRefId);

export type Part = "content" | "errorFile" | "responseFile";

export const downloadPart = (fileRefId: string, part: Part): Promise<void> =>
  baseService.downloadFile({ url: "fileUploads/files/{fileRefId}/{part}" }, { fileRefId, part });

const records = "fileUploads/files/{fileRefId}/records";

export const fetchRecords = <Criteria extends Query>(fileRefId: string, criteria?: Criteria): Promise<FileRecord[]> =>
  fetchList("records", { url: records, headers, query: criteria && (omitEmpty(criteria) as Criteria) }, { fileRefId });

export const fetchFileRecord = (fileRefId: string, recRefId: string): Promise<FileRecord> =>
  fetchRecord("record", { url: `${records}/{recRefId}`, headers }, { fileRefId, recRefId });

export const downloadRecords = (fileRefId: string, media: "text/csv" | "application/pdf"): Promise<void> =>
  baseService.downloadFile({ url: records, headers, query: { media } }, { fileRefId });

export const downloadReceipt = ({ fileRefId, recRefId }: FileRecord): Promise<void> =>
  baseService.downloadFile({ url: `${records}/{recRefId}?media=application/pdf`, headers }, { fileRefId, recRefId });

/** Files of payments; others hold payees, billers and the like. */
export const isFinancial = (transactionType: string) => ["ITG", "DTF", "MIX"].includes(transactionType);

/** What shows one record, for files whose records are neither payments nor payees. */
const views = {
  BLR: "record-view-admin",
  INV: "record-view-invoice",
  VAC: "record-view-virtual-account",
  VAS: "record-view-virtual-account",
  VID: "record-view-virtual-account",
} as const;

export const viewOf = (transactionType: string) =>
  views[transactionType as keyof typeof views] ?? (isFinancial(transactionType) ? "record-view" : "record-view-non-financial");

export const oneIdentifier = { url: "fileUploads/fileIdentifiers/{fileIdentifier}" } as const;

export const fetchFileIdentifiers = (partyId: string): Promise<FileIdentifier[]> =>
  fetchList("fileIdentifiers", { url: "fileUploads/fileIdentifiers", query: { partyId } });

export const fetchFileIdentifier = (fileIdentifier: string): Promise<FileIdentifier> =>
  fetchRecord("fileIdentifier", oneIdentifier, { fileIdentifier });

/** The party's name is the bank's to know. */
export const createFileIdentifier = ({ partyName, ...definition }: FileIdentifier): Promise<Answer> =>
  baseService.add({ url: "fileUploads/fileIdentifiers", dedupeKey: [definition.fileIdentifier], body: definition });

export const updateFileIdentifier = ({ partyName, ...definition }: FileIdentifier): Promise<Answer> =>
  baseService.update({ ...oneIdentifier, body: definition }, { fileIdentifier: definition.fileIdentifier });

export const mappingsOf = { url: "fileUploads/userFileIdentifiersMappings/users/{userName}" } as const;

export async function fetchMappings(userName: string): Promise<FileMapping[]> {
  const mappings = await fetchList<FileMapping, typeof mappingsOf.url>("userFileIdentifiersMappings", mappingsOf, { userName });
  return mappings.map(({ fileIdentifier, sensitiveCheck }) => ({ fileIdentifier, sensitiveCheck }));
}

export const saveMappings = (userName: string, mapped: FileMapping[]): Promise<Answer> =>
  baseService.update({ ...mappingsOf, body: { mappings: mapped } }, { userName });
