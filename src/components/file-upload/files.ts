import { enumeration } from "@/base-models/calls/enumeration";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { forConfirmation, unlessLate } from "@/base-models/calls/unless-late";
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
  /** The number of records by status. */
  counts?: Partial<Record<FileRecordStatus, number>>;
  /** The error in the file as a whole. If there is one, the file was received, but no request was made of it. */
  reason?: string;
  transactionId?: string;
}

/** Descriptions of the codes in a file identifier. */
export interface Codes {
  approvalTypes: readonly Option[];
  formatTypes: readonly Option[];
  accountingTypes: readonly Option[];
  transactionTypes: readonly Option[];
}

const sample = (name: string) => `design-dashboard/data/corporateDashboard/bulk-file-upload/${name}`;

/** Returns the descriptions of codes. If they can't be read in time, the list is empty and the codes themselves are shown. */
const codesOf = <Name extends string>(name: Name, document: string): Promise<readonly Option[]> =>
  unlessLate(() => enumeration(name, undefined, sample(document)), []);

export async function fetchCodes(): Promise<Codes> {
  const [approvalTypes, formatTypes, accountingTypes, transactionTypes] = await Promise.all([
    codesOf("approvalTypes", "approval-types"),
    codesOf("formatTypes", "format-types"),
    codesOf("accountingTypes", "accounting-types"),
    codesOf("transactionTypes", "transactionTypes"),
  ]);
  return { approvalTypes, formatTypes, accountingTypes, transactionTypes };
}

/** The extensions of the files that can be chosen, by format. A bank may have other formats, which it checks itself. */
export const fileTypes: Partial<Record<string, string[]>> = { TXT: ["csv", "txt"], ALL: ["csv", "xml", "xls", "xlsx"] };

/** Returns the extensions for a format, e.g. "CSV,TXT". Undefined for a format that only the bank knows. */
export const typesShown = (formatType: string): string | undefined => fileTypes[formatType]?.join(",").toUpperCase();

/** Reads the identifiers for which the user may upload files. */
export const fetchOwnIdentifiers = (): Promise<FileIdentifier[]> =>
  fetchOnlyList({
    url: "fileUploads/userFileIdentifiersMappings",
    mockedUrl: sample("userFileIdentifiersMappings"),
  });

export const downloadTemplate = (fileIdentifier: string): Promise<void> =>
  baseService.downloadFile({ url: "fileUploads/userFileIdentifiersMappings/{fileIdentifier}/template" }, { fileIdentifier });

function send(fileIdentifier: string, file: File, total: Amount | null): Promise<Answer<{ fileRefId: string }>> {
  const form = { file, FI: fileIdentifier };
  const dedupeKey = [fileIdentifier];
  if (!total) return baseService.uploadFile({ url: "fileUploads/files", dedupeKey, form });
  const { amount, currency } = total;
  return baseService.uploadFile({
    url: "fileUploads/files",
    version: "cz/v1",
    dedupeKey,
    form: { ...form, amount: `${amount}`, currency },
  });
}

/** A file that was just uploaded. It contains the results of the bank's checks if these could be read. */
export type SentFile = Pick<UploadedFile, "fileRefId" | "fileIdentifier" | "description" | "fileName"> & Partial<UploadedFile>;

/** Uploads a file, with the total amount if it contains payments. */
export async function uploadDocument(identifier: FileIdentifier, file: File, total: Amount | null): Promise<SentFile> {
  const { fileIdentifier, description } = identifier;
  const { fileRefId } = await send(fileIdentifier, file, total);
  return (await forConfirmation(() => fetchFile(fileRefId))) ?? { fileRefId, fileIdentifier, description, fileName: file.name };
}

export const fetchFiles = <Criteria extends Query>(criteria: Criteria): Promise<UploadedFile[]> =>
  fetchList("files", { url: "fileUploads/files", query: omitEmpty(criteria) as Criteria });

/** Final statuses in which nothing more is processed, though some records may have been carried out before. */
const ended: FileRecordStatus[] = ["REJECTED", "EXPIRED", "FAILED", "DELETED", "ERROR"];

/**
 * Finds an earlier file with the same name and total, of which at least a part was or may still be carried out. Undefined if there is none.
 */
export async function fetchSame({ fileIdentifier }: FileIdentifier, { name }: File, { amount }: Amount): Promise<UploadedFile | undefined> {
  const files = await unlessFailed(() => fetchFiles({ fileIdentifier, fileName: name }), []);
  return files.find(
    ({ fileName, totalAmount, status, counts = {} }) =>
      fileName === name && totalAmount?.amount === amount && (!ended.includes(status) || !!counts.COMPLETED || !!counts.APPROVED),
  );
}

/** Makes the bank return the current state of a file, even if its request is viewed after the decision. */
const headers = { "X-Reviewed-Transaction": "" } as const;

export const fetchFile = (fileRefId: string): Promise<UploadedFile> =>
  fetchRecord("file", { url: "fileUploads/files/{fileRefId}", headers }, { fileRefId });

const deleted = new Set<string>();

export async function deleteFile(fileRefId: string): Promise<void> {
  await baseService.remove({ url: "fileUploads/files/{fileRefId}" }, { fileRefId });
  deleted.add(fileRefId);
}

/** True if the user has deleted the file since the page was loaded. Other pages must not mention it any more. */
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

/** True for files of payments. Others contain payees, billers and the like. */
export const isFinancial = (transactionType: string) => ["ITG", "DTF", "MIX"].includes(transactionType);

/** The screens for single records that are neither payments nor payees, by the type of file. */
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

/** Creates a file identifier. The party's name isn't sent, as the bank knows it. */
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
