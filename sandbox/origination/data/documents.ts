import type { Identifier } from "@/framework/dashboard-context";
import { contents, ownerOf } from "../../data/contents";
import type { Visit } from "../../server/session";
import { type Applicant, keepRecords, recordsOf, type Submission, submissions, takesPart } from "./submissions";

/** What may be sent with an application. */
export const documentFiles = /\.(jpe?g|png|docx?)$/i;
/** For all of its documents together. */
export const documentsSize = 5 * 1024 * 1024;

const kinds = {
  IDENTITY: { description: "Proof of Identity", types: { PASSPORT: "Passport", DRIVING_LICENCE: "Driving Licence" } },
  ADDRESS: { description: "Proof of Address", types: { UTILITY_BILL: "Utility Bill" } },
  INCOME: { description: "Proof of Income", types: { SALARY_SLIP: "Salary Slips", BANK_STATEMENT: "Bank Statements" } },
} as const;

/** What the bank has to see: of a customer not who he is, and only of borrowers what they earn. */
const required = ({ productClass }: Submission, { newApplicant }: Applicant): string[] => [
  ...(newApplicant ? ["PASSPORT"] : []),
  ...(["LOANS", "CREDIT_CARD"].includes(productClass) ? ["SALARY_SLIP"] : []),
];

/** The documents that an applicant brings, by their categories. */
export function checklistOf(submission: Submission, applicant: Applicant) {
  const mandatory = required(submission, applicant);
  return Object.entries(kinds).map(([category, { description, types }], at) => ({
    category,
    description,
    type: Object.entries(types).map(([type, description], place) => ({
      checklistId: `${applicant.applicantId.value}${at + 1}${place + 1}`,
      id: type,
      type,
      description,
      docCategoryId: category,
      documentNature: mandatory.includes(type) ? "MANDATORY" : "OPTIONAL",
    })),
  }));
}

/** A file that was sent with an application, and what it is. */
export interface SubmittedDocument {
  contentId: Identifier;
  categoryId: string;
  documentType: string;
  documentName: string;
  remarks?: string;
  /** Whose it is, where that isn't who began the application. */
  applicantId?: string;
}

export const documentsOf = (submission: Submission): SubmittedDocument[] => recordsOf<SubmittedDocument[]>(submission, "documents") ?? [];

/** What one of the applicants has brought. */
export const documentsBy = (submission: Submission, { applicantId: { value } }: Applicant): SubmittedDocument[] =>
  documentsOf(submission).filter(({ applicantId = submission.applicants[0]!.applicantId.value }) => applicantId === value);

/** Whether the bank has all that it has to see. */
export const hasDocuments = (submission: Submission): boolean =>
  submission.applicants.every((applicant) => {
    const brought = documentsBy(submission, applicant).map(({ documentType }) => documentType);
    return required(submission, applicant).every((type) => brought.includes(type));
  });

export const keepDocuments = (submission: Submission, documents: SubmittedDocument[]): void =>
  keepRecords(submission, "documents", documents);

export const sizeOf = (contentId: string): number =>
  Buffer.from(contents.find((content) => content.contentId.value === contentId)?.content ?? "", "base64").length;

/** All who apply together may read each other's documents. */
export const isDocumentFor = (id: string, visit: Visit): boolean =>
  submissions.some(
    (submission) => takesPart(submission, ownerOf(visit)) && documentsOf(submission).some(({ contentId }) => contentId.value === id),
  );
