import type { Identifier } from "@/base-models/values";
import type { DocumentRecord } from "@/records/applications";
import { type Content, contents, keep, ownerOf } from "../../data/contents";
import { now } from "../../server/clock";
import { documentOf } from "../../server/document";
import { refuse } from "../../server/refusal";
import type { Visit } from "../../server/session";
import { stored } from "../../server/state";
import { identityDocuments } from "./identity-documents";
import { type Applicant, keepRecords, recordsOf, type Submission, submissions, takesPart } from "./submissions";

/** File names that are accepted with an application. */
export const documentFiles = /\.(jpe?g|png|docx?)$/i;
/** Maximum size of all documents of an application together, in bytes. */
export const documentsSize = 5 * 1024 * 1024;

const kinds = {
  IDENTITY: { description: "Proof of Identity", types: { PASSPORT: "Passport", DRIVING_LICENCE: "Driver's License" } },
  ADDRESS: { description: "Proof of Address", types: { UTILITY_BILL: "Utility Bill" } },
  INCOME: { description: "Proof of Income", types: { SALARY_SLIP: "Salary Slips", BANK_STATEMENT: "Bank Statements" } },
} as const;

/** The document that proves an applicant's identity: of the kind that they have entered, otherwise a passport. */
function proofOf(submission: Submission, applicant: Applicant): [type: string, description: string] {
  const named = recordsOf<{ type: string }[]>(submission, "identifications", applicant)?.findLast(({ type }) => type !== "SSN");
  if (named?.type === "DLN") return ["DRIVING_LICENCE", kinds.IDENTITY.types.DRIVING_LICENCE];
  if (named && named.type !== "PAS") return [named.type, identityDocuments()[named.type]!];
  return ["PASSPORT", kinds.IDENTITY.types.PASSPORT];
}

/** Types of documents that the bank requires: proof of identity from new customers, and proof of income for loans and credit cards. */
const required = (submission: Submission, applicant: Applicant): string[] => [
  ...(applicant.newApplicant ? [proofOf(submission, applicant)[0]] : []),
  ...(["LOANS", "CREDIT_CARD"].includes(submission.productClass) ? ["SALARY_SLIP"] : []),
];

/** The documents that an applicant has to send or may send, by category. */
export function checklistOf(submission: Submission, applicant: Applicant) {
  const mandatory = required(submission, applicant);
  return Object.entries(kinds).map(([category, { description, types }], at) => ({
    category,
    description,
    type: Object.entries(category === "IDENTITY" ? { ...types, ...Object.fromEntries([proofOf(submission, applicant)]) } : types).map(
      ([type, description], place) => ({
        checklistId: `${submission.submissionId.value}${submission.applicants.indexOf(applicant) + 1}${at + 1}${place + 1}`,
        id: type,
        type,
        description,
        docCategoryId: category,
        documentNature: mandatory.includes(type) ? "MANDATORY" : "OPTIONAL",
      }),
    ),
  }));
}

/** A document that was sent with an application. */
interface SubmittedDocument extends DocumentRecord {
  /** Set only if it was sent after the application. */
  uploadedDate?: string;
}

export const documentsOf = (submission: Submission): SubmittedDocument[] => recordsOf<SubmittedDocument[]>(submission, "documents") ?? [];

/** The documents of one applicant. Those that name no applicant belong to the primary one. */
const documentsBy = (submission: Submission, { applicantId: { value } }: Applicant): SubmittedDocument[] =>
  documentsOf(submission).filter(({ applicantId = submission.applicants[0]!.applicantId.value }) => applicantId === value);

/** True if the bank has received all required documents. */
export const hasDocuments = (submission: Submission): boolean =>
  submission.applicants.every((applicant) => {
    const brought = documentsBy(submission, applicant).map(({ documentType }) => documentType);
    return required(submission, applicant).every((type) => brought.includes(type));
  });

export const keepDocuments = (submission: Submission, documents: SubmittedDocument[]): void =>
  keepRecords(submission, "documents", documents);

/** Refuses changes to the documents of a completed or rejected application, unless some are still missing. */
function checkOpen(submission: Submission): void {
  const isOver = submission.applications.some(({ submissionStatus }) => ["SUBMISSION_COMPLETED", "REJECTED"].includes(submissionStatus));
  if (isOver && hasDocuments(submission)) refuse("PERN_TRK_0001", "This application has been processed to completion.");
}

/** The checklist line that a file was uploaded for, by file number. A draft gets such a file only by a second request. */
export const sentFor = stored(() => new Map<string, string>());

/** The type, category and applicant of the document that a checklist line asks for. Undefined if the submission has no such line. */
export function lineIn(submission: Submission, checklistId: string) {
  for (const applicant of submission.applicants)
    for (const { category: categoryId, type } of checklistOf(submission, applicant)) {
      const line = type.find((one) => one.checklistId === checklistId);
      if (line) return { categoryId, documentType: line.type, applicantId: applicant.applicantId.value };
    }
  return undefined;
}

/** Finds the caller's submitted application that a checklist line belongs to, with what the line asks for. */
function lineOf(visit: Visit, checklistId: string) {
  for (const submission of submissions.filter((one) => one.submitted && !one.cancelled && takesPart(one, ownerOf(visit)))) {
    const record = lineIn(submission, checklistId);
    if (record) return { submission, record };
  }
  return undefined;
}

/**
 * Prepares adding an uploaded file to the application whose checklist asks for it. The caller has to pass the stored file to the returned
 * function.
 * For a draft, that function only notes the checklist line: the application's own step adds the file.
 */
export function placeFor(visit: Visit, checklistId: string, size: number): ((content: Content) => void) | undefined {
  const line = lineOf(visit, checklistId);
  if (!line) return ({ contentId }) => void sentFor.set(contentId.value, checklistId);
  const { submission, record } = line;
  checkOpen(submission);
  const others = documentsOf(submission);
  if (others.reduce((sum, { contentId }) => sum + sizeOf(contentId.value), size) > documentsSize)
    refuse("PERN_DOC_0003", "The total size of all documents must not exceed 5 MB.");
  return ({ contentId, title: documentName }) =>
    keepDocuments(submission, [...others, { ...record, contentId, documentName, uploadedDate: now().toISOString() }]);
}

/**
 * Takes a file that is about to be deleted out of its application. Refused if a submitted application would then lack a required document.
 */
export function release(id: string): void {
  for (const submission of submissions) {
    const documents = documentsOf(submission);
    const others = documents.filter(({ contentId }) => contentId.value !== id);
    if (others.length === documents.length) continue;
    checkOpen(submission);
    const had = submission.submitted && hasDocuments(submission);
    keepDocuments(submission, others);
    if (!had || hasDocuments(submission)) continue;
    keepDocuments(submission, documents);
    refuse("PERN_DOC_0005", "The bank needs this document for your application.");
  }
}

/** The checklists of all applicants, with the files that the bank has received. */
export const checklistsOf = (submission: Submission) =>
  submission.applicants.map((applicant) => {
    const brought = documentsBy(submission, applicant);
    return {
      applicantId: applicant.applicantId,
      documentCategories: checklistOf(submission, applicant).map(({ category, description, type: types }) => ({
        category,
        description,
        documents: types.map((line) => {
          const files = brought.filter(({ categoryId, documentType }) => categoryId === category && documentType === line.type);
          return {
            ...line,
            applicantId: applicant.applicantId,
            uploadedDate: files.length ? (files.at(-1)!.uploadedDate ?? submission.createdOn) : undefined,
            contentDTO: files.map(({ contentId, documentName }) => ({ contentId, documentId: contentId, title: documentName })),
          };
        }),
      })),
    };
  });

export const sizeOf = (contentId: string): number =>
  Buffer.from(contents.find((content) => content.contentId.value === contentId)?.content ?? "", "base64").length;

/** Documents that the bank has written for an application, by kind. */
const papersOf = (submission: Submission): Record<string, Identifier> => recordsOf<Record<string, Identifier>>(submission, "papers") ?? {};

/**
 * Returns a document that the bank writes for an application, e.g. `paperFor(submission, "offer", "Offer Letter", { … })`. It's created at
 * the first request.
 */
export async function paperFor(submission: Submission, kind: string, title: string, says: object): Promise<Identifier> {
  const papers = papersOf(submission)[kind];
  if (papers) return papers;
  const document = await documentOf(says, "application/pdf", kind, { title });
  const bytes = Buffer.from(await document.arrayBuffer());
  const { contentId } = keep(submission.owner, `${title}.pdf`, "application/pdf", bytes);
  keepRecords(submission, "papers", { ...papersOf(submission), [kind]: contentId });
  return contentId;
}

/**
 * True if the caller takes part in the application that this file belongs to. Co-applicants can read each other's documents, and those that
 * the bank has written.
 */
export const isDocumentFor = (id: string, visit: Visit): boolean =>
  submissions.some(
    (submission) =>
      takesPart(submission, ownerOf(visit)) &&
      [...documentsOf(submission).map(({ contentId }) => contentId), ...Object.values(papersOf(submission))].some(
        ({ value }) => value === id,
      ),
  );
