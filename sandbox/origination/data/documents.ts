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

/** What may be sent with an application. */
export const documentFiles = /\.(jpe?g|png|docx?)$/i;
/** For all of its documents together. */
export const documentsSize = 5 * 1024 * 1024;

const kinds = {
  IDENTITY: { description: "Proof of Identity", types: { PASSPORT: "Passport", DRIVING_LICENCE: "Driver's License" } },
  ADDRESS: { description: "Proof of Address", types: { UTILITY_BILL: "Utility Bill" } },
  INCOME: { description: "Proof of Income", types: { SALARY_SLIP: "Salary Slips", BANK_STATEMENT: "Bank Statements" } },
} as const;

/** What shows who somebody is, by the kind of document that he has named. */
function proofOf(submission: Submission, applicant: Applicant): [type: string, description: string] {
  const named = recordsOf<{ type: string }[]>(submission, "identifications", applicant)?.findLast(({ type }) => type !== "SSN");
  if (named?.type === "DLN") return ["DRIVING_LICENCE", kinds.IDENTITY.types.DRIVING_LICENCE];
  if (named && named.type !== "PAS") return [named.type, identityDocuments()[named.type]!];
  return ["PASSPORT", kinds.IDENTITY.types.PASSPORT];
}

/** What the bank has to see: of a customer not who he is, and only of borrowers what they earn. */
const required = (submission: Submission, applicant: Applicant): string[] => [
  ...(applicant.newApplicant ? [proofOf(submission, applicant)[0]] : []),
  ...(["LOANS", "CREDIT_CARD"].includes(submission.productClass) ? ["SALARY_SLIP"] : []),
];

/** The documents that an applicant brings, by their categories. */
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

/** A file that was sent with an application, and what it is. */
interface SubmittedDocument extends DocumentRecord {
  /** When it was sent, if that was after the application. */
  uploadedDate?: string;
}

export const documentsOf = (submission: Submission): SubmittedDocument[] => recordsOf<SubmittedDocument[]>(submission, "documents") ?? [];

/** What one of the applicants has brought. */
const documentsBy = (submission: Submission, { applicantId: { value } }: Applicant): SubmittedDocument[] =>
  documentsOf(submission).filter(({ applicantId = submission.applicants[0]!.applicantId.value }) => applicantId === value);

/** Whether the bank has all that it has to see. */
export const hasDocuments = (submission: Submission): boolean =>
  submission.applicants.every((applicant) => {
    const brought = documentsBy(submission, applicant).map(({ documentType }) => documentType);
    return required(submission, applicant).every((type) => brought.includes(type));
  });

export const keepDocuments = (submission: Submission, documents: SubmittedDocument[]): void =>
  keepRecords(submission, "documents", documents);

/** Once the bank has decided by an application's documents, they stay as they are. */
function checkOpen(submission: Submission): void {
  const isOver = submission.applications.some(({ submissionStatus }) => ["SUBMISSION_COMPLETED", "REJECTED"].includes(submissionStatus));
  if (isOver && hasDocuments(submission)) refuse("PERN_TRK_0001", "This application has been processed to completion.");
}

/** For which line of a checklist a file was sent that goes with an application only once that is said. */
export const sentFor = stored(() => new Map<string, string>());

/** What a line of an application's checklists asks for, and of whom. */
export function lineIn(submission: Submission, checklistId: string) {
  for (const applicant of submission.applicants)
    for (const { category: categoryId, type } of checklistOf(submission, applicant)) {
      const line = type.find((one) => one.checklistId === checklistId);
      if (line) return { categoryId, documentType: line.type, applicantId: applicant.applicantId.value };
    }
  return undefined;
}

/** The line of a checklist, with the application at the bank that it belongs to. */
function lineOf(visit: Visit, checklistId: string) {
  for (const submission of submissions.filter((one) => one.submitted && !one.cancelled && takesPart(one, ownerOf(visit)))) {
    const record = lineIn(submission, checklistId);
    if (record) return { submission, record };
  }
  return undefined;
}

/**
 * Puts a file with the application whose checklist asks for it. Before the application was submitted, its step says so by itself. What is
 * returned has to be called once the file is kept.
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

/** A file is to be deleted: its application can do without it, unless the bank has gone on by it. */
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

/** All that the bank asks of each applicant, with what it has got. */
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

/** What the bank has written for an application, by its kind. */
const papersOf = (submission: Submission): Record<string, Identifier> => recordsOf<Record<string, Identifier>>(submission, "papers") ?? {};

/** A document that the bank writes when it is first asked for: `paperFor(submission, "offer", "Offer Letter", { … })`. */
export async function paperFor(submission: Submission, kind: string, title: string, says: object): Promise<Identifier> {
  const papers = papersOf(submission)[kind];
  if (papers) return papers;
  const document = await documentOf(says, "application/pdf", kind, { title });
  const bytes = Buffer.from(await document.arrayBuffer());
  const { contentId } = keep(submission.owner, `${title}.pdf`, "application/pdf", bytes);
  keepRecords(submission, "papers", { ...papersOf(submission), [kind]: contentId });
  return contentId;
}

/** All who apply together may read each other's documents, and what the bank has written to them. */
export const isDocumentFor = (id: string, visit: Visit): boolean =>
  submissions.some(
    (submission) =>
      takesPart(submission, ownerOf(visit)) &&
      [...documentsOf(submission).map(({ contentId }) => contentId), ...Object.values(papersOf(submission))].some(
        ({ value }) => value === id,
      ),
  );
