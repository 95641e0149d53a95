/*
 * Connects uploaded files with an application: it shows which documents are needed, attaches
 * files, lists them and deletes them. A file must already be among the bank's contents and belong
 * to the visitor before it can be attached. All checks for attaching come before the list is
 * saved, so a refused file leaves it unchanged.
 */
import { contents, ownerOf } from "../data/contents";
import { discard, findOrRefuse } from "../server/records";
import { refuse, say } from "../server/refusal";
import { get, post, remove } from "../server/resource";
import { checklistOf, documentsOf, documentsSize, keepDocuments, lineIn, sentFor, sizeOf } from "./data/documents";
import { applicantOf, ofSubmission, submissionOf } from "./data/submissions";

const sum = (sizes: number[]) => sizes.reduce((all, size) => all + size, 0);

/** The documents of an application. The files themselves are stored with the bank's other contents. */
export default ofSubmission([
  get("submissions/{submissionId}/applicants/{applicantId}/documentChecklist", ({ submissionId, applicantId, visit }) => {
    const submission = submissionOf(visit, submissionId);
    return { documentCategories: checklistOf(submission, applicantOf(submission, applicantId)) };
  }),
  get("submissions/{submissionId}/documents", ({ submissionId, visit }) => ({
    documents: documentsOf(submissionOf(visit, submissionId)),
  })),
  post(
    "submissions/{submissionId}/documents/{contentId}",
    { contentId: "text", categoryId: "text", documentType: "text", documentName: "text", "remark?": "text" },
    ({ submissionId, contentId, visit, body: { remark, ...document } }) => {
      const submission = submissionOf(visit, submissionId);
      const content = findOrRefuse(contents, contentId, "contentId");
      // A file of another owner is reported as missing. The id in the body also has to match the
      // one in the address.
      if (content.owner !== ownerOf(visit) || document.contentId !== contentId)
        refuse("PERN_COM_0404", say`There is no record "${contentId}".`, 404);
      // Finds the line of the checklist that the file was sent for.
      const line = lineIn(submission, sentFor.get(contentId) ?? "");
      // If there is no line, the first comparison already differs, so the second one can read line
      // directly.
      if (line?.categoryId !== document.categoryId || line.documentType !== document.documentType)
        return refuse("PERN_DOC_0001", "This document isn't needed.");
      const others = documentsOf(submission);
      if (others.some((other) => other.contentId.value === contentId))
        refuse("PERN_DOC_0002", "This file is already attached to the application.");
      // The new file is counted with those already attached. A total equal to the limit still
      // passes.
      if (sum([contentId, ...others.map((other) => other.contentId.value)].map(sizeOf)) > documentsSize)
        refuse("PERN_DOC_0003", "The total size of all documents must not exceed 5 MB.");
      // Fields of the checklist line override those that were sent, and the contentId is the
      // stored one.
      keepDocuments(submission, [...others, { ...document, ...line, contentId: content.contentId, remarks: remark }]);
    },
  ),
  remove("submissions/{submissionId}/documents/{contentId}", ({ submissionId, contentId, visit }) => {
    const documents = documentsOf(submissionOf(visit, submissionId));
    if (findOrRefuse(contents, contentId, "contentId").owner !== ownerOf(visit))
      refuse("PERN_DOC_0004", "Only the person who sent a file can delete it.", 403);
    // Nothing is saved afterwards, so this relies on the discard changing the submission's own
    // list.
    discard(documents, contentId, "contentId");
  }),
]);
