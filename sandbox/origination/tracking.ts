/*
 * Lets retail customers list their submissions, look into one application and cancel it. Requests
 * for a single application mostly pass through `found`, which turns the IDs in the address into
 * the submission and its application. Helpers from the data modules then shape the part that was
 * asked for. Cancelling only marks the submission, and the list leaves marked ones out. Reading
 * the list isn't passive, since it first lets each listed submission proceed.
 */
import { enumeration } from "../server/lookup";
import { pick } from "../server/records";
import { refuse, say } from "../server/refusal";
import { by, get, remove } from "../server/resource";
import { knownOf } from "./data/customer-records";
import { checklistsOf, paperFor } from "./data/documents";
import { applicationOf, proceed, stageOf, unfinishedOf } from "./data/progress";
import { type Application, ofSubmission, recordsOf, submissionOf, submissionsOf } from "./data/submissions";
import { detailsOf, formOf, summaryOf, titleOf } from "./data/summaries";
import "./data/sample-applications";

/**
 * The names in braces must match the members of `Place`, because `found` reads the IDs from the
 * request under these names.
 */
const address = "submissions/{submissionId}/applications/{applicationId}";

interface Address {
  type: string;
  /** Says whether the customer still lives there. US banks offer products by the state of the current address. */
  status?: string;
  postalAddress: object;
}

/**
 * The part of a request that `found` needs. The type of `visit` is taken from `submissionOf`, so
 * the two can't drift apart.
 */
interface Place {
  submissionId: string;
  applicationId: string;
  visit: Parameters<typeof submissionOf>[0];
}

/**
 * Gives both the submission and the application, since some answers need the applicants or papers
 * of the whole submission and others just the application.
 */
const found = ({ visit, submissionId, applicationId }: Place) => applicationOf(visit, submissionId, applicationId);

/** The members of an application that lists return. */
const inShort = (application: Application) => pick(application, "applicationId", "applicationStatus", "submissionStatus", "productCode");

/** Applicants' drafts, and the progress of the applications that they have submitted. */
export default [
  by(
    ["RETAIL"],
    get("submissions", ({ user }) => {
      // A cancelled submission stays in the data with a mark, so it has to be filtered out here.
      const own = submissionsOf(user).filter(({ cancelled }) => !cancelled);
      // Must run before the answer is built, because the statuses that `inShort` copies are to
      // show any progress made by now.
      own.forEach(proceed);
      return {
        submissions: own.map((submission) => {
          // Members are named one by one so that internal ones, such as `cancelled` and the
          // applicants, don't get into the answer.
          const { submissionId, submitted, productGroupCode, productGroupLinkageType, applications } = submission;
          return {
            submissionId,
            submitted,
            productGroupCode,
            productGroupName: titleOf(submission),
            productGroupLinkageType,
            applications: applications.map(inShort),
          };
        }),
      };
    }),
  ),
  by(
    ["RETAIL"],
    /** The user's own addresses, or those of a co-applicant by their number in the application. */
    get("parties/{holderId}/addresses", ({ user, holderId }) => {
      const inPlace = (addresses: Address[]) => ({
        partyAddressDTO: addresses.map((address) => pick(address, "type", "status", "postalAddress")),
      });
      // The user's own addresses come from the customer records. Any other number is looked up
      // only among applicants of the user's own submissions, so a stranger's number ends in the
      // 404 below. A co-applicant without saved addresses gives an empty list, not a refusal.
      if (holderId === user.party.id.value) return inPlace(knownOf(user.party).addresses as Address[]);
      for (const submission of submissionsOf(user))
        for (const applicant of submission.applicants)
          if (applicant.applicantId.value === holderId) return inPlace(recordsOf<Address[]>(submission, "addresses", applicant) ?? []);
      return refuse("PERN_COM_0404", say`There is no record "${holderId}".`, 404);
    }),
  ),
  ofSubmission(
    [
      get("submissions/{submissionId}/applications", ({ submissionId, visit }) => ({
        applications: submissionOf(visit, submissionId).applications.map(inShort),
      })),
      get(address, (call) => {
        const { submission, application } = found(call);
        return { applicationDetails: detailsOf(submission, application) };
      }),
      get(`${address}/summary`, (call) => {
        const { submission, application } = found(call);
        return summaryOf(submission, application);
      }),
      get(`${address}/progress`, (call) => ({ overAllProgress: stageOf(found(call).submission).progress })),
      get(`${address}/applicants`, (call) => ({
        applicants: found(call).submission.applicants.map(({ applicantId, applicantRelationshipType, newApplicant: newParty }) => ({
          applicantId,
          applicantRelationshipType,
          newParty,
        })),
      })),
      get(`${address}/history`, (call) => ({ statusUpdateDetails: found(call).application.history })),
      get(`${address}/documents`, (call) => ({ applicantDocuments: checklistsOf(found(call).submission) })),
      get(`${address}/applicationform`, async (call) => {
        const { submission, application } = found(call);
        const id = await paperFor(
          submission,
          "applicationForm",
          `Application ${application.applicationId.displayValue}`,
          formOf(submission, application),
        );
        // The same ID is returned twice, once as the document's ID and once as its reference
        // number.
        return { applicationDocumentDTO: { id: id.value, documentReferenceNo: { value: id.value } } };
      }),
      get(`${address}/insurance`, (call) => recordsOf(found(call).submission, "insurance") ?? {}),
      get(`${address}/actions`, (call) => {
        // There are three answers: an empty list while the bank is working, a list with one action
        // if the customer has something to do, and no list if neither holds. `working` is checked
        // first, so it hides an action.
        const { action, working } = stageOf(found(call).submission);
        if (working) return { pendingActions: [] };
        return action ? { pendingActions: [{ type: action }] } : {};
      }),
      remove(address, (call) => {
        // Uses `unfinishedOf` instead of `found`, because seeing an application isn't enough to
        // cancel it: a co-applicant and a completed application are refused. The mark is on the
        // submission, so it disappears from every applicant's list.
        unfinishedOf(call.visit, call.submissionId, call.applicationId).cancelled = true;
      }),
    ],
    { afterwards: true },
  ),
  enumeration("applicationState", {
    SUBMISSION_SUBMITTED: "Submitted",
    SUBMISSION_COMPLETED_JOINT_PENDING: "Joint Applicant Awaited",
    DOCUMENTS_MISSING: "Documents Awaited",
    APPROVED: "Approved",
    CONDITIONED: "Details Awaited",
    SUBMISSION_IN_PROGRESS: "In Progress",
    SUBMISSION_COMPLETED: "Completed",
    REJECTED: "Rejected",
  }),
];
