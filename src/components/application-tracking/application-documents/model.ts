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

/** A document that an applicant has to bring, or may bring, with the files that are there. */
export interface Line extends DocumentType {
  /** Of the kind of document. */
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
    { url: "submissions/{submissionId}/applications/{applicationId}/documents" },
    { submissionId, applicationId },
  );

export const filesOf = ({ contentDTO = [] }: Line) =>
  contentDTO.map(({ documentId, title }) => ({ id: documentId.value, name: title ?? documentId.displayValue }));

export const send = (file: File, { checklistId, id, docCategoryId, documentNature, applicantId }: Line): Promise<unknown> =>
  upload(file, {
    fields: {
      documentChecklistId: checklistId,
      documentTypeId: id,
      documentCategoryId: docCategoryId,
      documentNatureType: documentNature,
      ownerId: applicantId.value,
      transactionType: "OR",
    },
    moduleIdentifier: "ORIGINATION",
  });

export const removeFile = removeContent;

/** A market's bank knows a file by the application that it belongs to, or by the kind of transaction. */
export function openFile(id: string, owner: Pick<Line, "applicantId"> | undefined, { settings, applicationId }: Tracked): Promise<void> {
  const { named } = settings.documents;
  return downloadContent(id, {
    ownerId: owner?.applicantId.value,
    applicationId: named.includes("applicationId") ? applicationId : undefined,
    transactionType: named.includes("transactionType") ? "OR" : undefined,
  });
}
