/*
 * Reads the checklist of documents for an application and moves files to and from its lines. The
 * checklist is nested by applicant and category, so `linesOf` flattens it before a line is looked
 * up. `send` compares the checklist after an upload with the files that the given line held before
 * it, so the line has to come from a checklist that was read before the upload.
 */
import { fetchList } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { downloadContent, removeContent, upload } from "@/framework/elements/api/calls/contents";
import type { DocumentType, TrackedKeys } from "@/records/applications";
import type { Tracked } from "../tracked";

interface Kept {
  documentId: Identifier;
  contentId: Identifier;
  title?: string;
}

/** A document that an applicant has to provide, or may provide, with its files. */
export interface Line extends DocumentType {
  /** The ID of the type of document. */
  id: string;
  applicantId: Identifier;
  contentDTO?: readonly Kept[];
}

export interface ApplicantDocuments {
  documentCategories: readonly { category: string; description: string; documents: readonly Line[] }[];
}

export const fetchChecklist = ({ submissionId, applicationId }: TrackedKeys): Promise<readonly ApplicantDocuments[]> =>
  fetchList(
    "applicantDocuments",
    {
      url: "submissions/{submissionId}/applications/{applicationId}/documents",
      lists: ["documentCategories", "documentCategories.documents"],
    },
    { submissionId, applicationId },
  );

/**
 * Keeps the order of applicants, categories and documents. Neither nested list has a default here,
 * so both have to be arrays, even if empty.
 */
export const linesOf = (applicants: readonly ApplicantDocuments[]): readonly Line[] =>
  applicants.flatMap(({ documentCategories }) => documentCategories.flatMap(({ documents }) => documents));

/**
 * A file without a title is named by its displayed ID, and a line without `contentDTO` gives an
 * empty list.
 */
export const filesOf = ({ contentDTO = [] }: Line) =>
  contentDTO.map(({ documentId, title }) => ({ id: documentId.value, name: title ?? documentId.displayValue }));

export function send(file: File, line: Line, tracked: TrackedKeys): Promise<unknown> {
  const { checklistId, id, docCategoryId, documentNature, applicantId, contentDTO: before = [] } = line;
  return upload(file, {
    fields: {
      documentChecklistId: checklistId,
      documentTypeId: id,
      documentCategoryId: docCategoryId,
      documentNatureType: documentNature,
      ownerId: applicantId.value,
      transactionType: "OR",
    },
    moduleIdentifier: "ORIGINATION",
    // Finds the stored file by reading the checklist again. The result is undefined if the line or
    // a matching file isn't there.
    async lookUp() {
      const now = linesOf(await fetchChecklist(tracked)).find((other) => other.checklistId === checklistId)?.contentDTO;
      // The title alone can't tell a new file from an older one with the same name. If `before`
      // holds D1 "pay.pdf" and the line now holds D1 and D2, both "pay.pdf", D1 is skipped and D2
      // is found.
      const isNew = ({ documentId }: Kept) => !before.some((kept) => kept.documentId.value === documentId.value);
      const found = now?.find((kept) => kept.title === file.name && isNew(kept));
      return found && { ...found, title: file.name };
    },
  });
}

export const removeFile = removeContent;

/** Downloads a file. Depending on the market, the bank finds it by the application's ID, the type of transaction or both. */
export function openFile(id: string, owner: Pick<Line, "applicantId"> | undefined, { settings, applicationId }: Tracked): Promise<void> {
  const { named } = settings.documents;
  return downloadContent(id, {
    ownerId: owner?.applicantId.value,
    applicationId: named.includes("applicationId") ? applicationId : undefined,
    transactionType: named.includes("transactionType") ? "OR" : undefined,
  });
}
