/*
 * Serves the additional fields for a section of the application form and stores those that are
 * sent. Reading puts the bank's own fields for the product class first and the stored ones after
 * them, while a post affects only the stored ones.
 */
import { get, post } from "../server/resource";
import { listOf } from "../server/shape";
import { keepRecords, ofSubmission, recordsOf, submissionOf } from "./data/submissions";

/** Additional fields that the bank asks for, by product class and section. */
const wanted: Record<string, Record<string, string[]>> = {
  CREDIT_CARD: { "primary-registration": ["gender"] },
};

export default ofSubmission([
  get("submissions/{submissionId}/forms/sections/{sectionId}", ({ submissionId, sectionId, visit }) => {
    const submission = submissionOf(visit, submissionId);
    const sent = recordsOf<{ elementIds: string[] }>(submission, `forms/sections/${sectionId}`);
    // Either part can be absent and then adds nothing. A section that is unknown to the table and
    // was never sent gives an empty list, not a refusal.
    return { sectionId, elementIds: [...(wanted[submission.productClass]?.[sectionId] ?? []), ...(sent?.elementIds ?? [])] };
  }),
  post(
    "submissions/{submissionId}/forms/sections",
    { sectionId: "text", elementIds: listOf("text") },
    ({ submissionId, visit, body: { sectionId, elementIds } }) =>
      keepRecords(submissionOf(visit, submissionId), `forms/sections/${sectionId}`, { elementIds }),
  ),
]);
