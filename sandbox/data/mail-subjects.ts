/*
 * Holds the sample subjects of mails and the mappings that lead from a subject to the staff group
 * that receives the mail.
 */
import type { MailSubjectMapping } from "@/records/mails";
import { stored } from "../server/state";

export const mailSubjects = stored(() => [
  { subjectId: "ACC", subject: "Accounts and statements" },
  { subjectId: "CRD", subject: "Cards" },
  { subjectId: "LOAN", subject: "Loans and deposits" },
  { subjectId: "PAY", subject: "Payments and bills" },
  { subjectId: "OTH", subject: "Other questions" },
]);

/**
 * `staffFor` takes the first mapping that includes a subject. `OTH` is in none, so those mails go
 * to all users of the segment `ADMIN`.
 */
export const subjectMaps = stored((): MailSubjectMapping[] => [
  { mappingId: "1", mappingCode: "SERVICE", mappingDescription: "Everyday questions", groupId: "3", subjects: ["ACC", "CRD", "PAY"] },
  { mappingId: "2", mappingCode: "CREDIT", mappingDescription: "Questions on loans", groupId: "1", subjects: ["LOAN"] },
]);
