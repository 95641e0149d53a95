import type { Identifier, WithRequired } from "@/base-models/values";
import type { ApplicantRecord, ApplicationChange, SubmissionRecord, SubmittedApplication } from "@/records/applications";
import { contents, ownerOf, registeredIn } from "../../data/contents";
import type { Party } from "../../data/parties";
import { openKey } from "../../data/parties";
import type { User } from "../../data/users";
import { daily, now } from "../../server/clock";
import { forget, keepAt, keptAt } from "../../server/collection";
import { digits } from "../../server/digits";
import { discard, findOrRefuse } from "../../server/records";
import { refuse, say } from "../../server/refusal";
import { type Area, by, flat } from "../../server/resource";
import type { Visit } from "../../server/session";
import { stored } from "../../server/state";
import { cameByApplication, knownOf } from "./customer-records";
import { financesOf } from "./known-finances";

export interface Applicant extends ApplicantRecord {
  applicantRelationshipType: "APPLICANT" | "CO_APPLICANT";
  personalInfo?: Record<string, unknown>;
}

/** An entry in the history of an application at the bank. */
export type Change = WithRequired<ApplicationChange, "statusUpdatedOn" | "action" | "actedBy">;

/** The bank's record of a submitted application. */
export interface Application extends SubmittedApplication {
  accountId?: Identifier;
  /** The latest first. */
  history: Change[];
}

/** An application from the choice of a product on. What its steps send is stored separately: see `recordsOf`. */
export interface Submission
  extends Omit<WithRequired<SubmissionRecord, "productGroupCode" | "productGroupName">, "submitted" | "productClass"> {
  submitted: boolean;
  cancelled?: boolean;
  createdOn: string;
  /** Time of the last change. A draft is kept for a while after it. */
  keptOn: string;
  /** The party number of the customer who applies, or a visitor's session. */
  owner: string;
  productClass: string;
  productGroupLinkageType: string;
  applicants: Applicant[];
  /** The bank's records of it, once it was submitted. */
  applications: Application[];
}

export const submissions = stored((): Submission[] => []);

/** Days until a draft is deleted if it isn't changed. */
const lasting = 30;

daily(() => {
  const isOver = ({ submitted, keptOn }: Submission) => !submitted && now().getTime() - Date.parse(keptOn) > lasting * 86_400_000;
  for (const { submissionId } of submissions.filter(isOver)) discard(submissions, submissionId.value, "submissionId");
});

export function openSubmission(visit: Visit, chosen: Omit<Partial<Submission>, "productClass"> & { productClass: string }): Submission {
  const submission: Submission = {
    productGroupCode: "",
    productGroupName: "",
    ...chosen,
    submissionId: openKey(digits(8)),
    submitted: false,
    createdOn: now().toISOString(),
    keptOn: now().toISOString(),
    owner: ownerOf(visit),
    productGroupLinkageType: chosen.productClass,
    productGroupSerialNumber: "1",
    facilityId: digits(6),
    applicants: [],
    applications: [],
  };
  submissions.unshift(submission);
  return submission;
}

/** Adds an applicant. Customers keep their number, and the application is filled in with what the bank knows of them. */
export function addApplicant(submission: Submission, relationship: Applicant["applicantRelationshipType"], party?: Party): Applicant {
  const applicant: Applicant = {
    applicantId: party?.id ?? openKey(digits(8)),
    applicantRelationshipType: relationship,
    newApplicant: !party,
  };
  submission.applicants.push(applicant);
  if (party) identify(submission, applicant, party);
  return applicant;
}

/**
 * Links an applicant to a customer. The bank's data on their identity replaces what was entered, but the income and debts that they have
 * stated stay.
 */
export function identify(submission: Submission, applicant: Applicant, party: Party): void {
  const { personalInfo, ...known } = knownOf(party);
  Object.assign(applicant, { partyId: party.id, newApplicant: false, personalInfo: { ...applicant.personalInfo, ...personalInfo } });
  const stated = Object.entries(cameByApplication(party) ? {} : financesOf(party)).filter(
    ([step]) => !recordsOf(submission, step, applicant),
  );
  // Empty lists don't replace what was entered: the bank may have no documents of customers who joined through an application.
  const withRecords = Object.entries(known).filter(([, records]) => (records as object[]).length);
  for (const [step, content] of [...withRecords, ...stated]) keepRecords(submission, step, content as object, applicant);
}

const placeOf = ({ submissionId }: Submission, applicant?: Applicant) =>
  `submissions/${submissionId.value}${applicant ? `/applicants/${applicant.applicantId.value}` : ""}`;

/**
 * Returns the record that a step has sent, by its address below the submission or below one of its applicants:
 * `recordsOf<Address[]>(submission, "addresses", submission.applicants[0])`. Undefined if there is none.
 */
export const recordsOf = <T extends object>(submission: Submission, step: string, applicant?: Applicant): T | undefined =>
  keptAt<T>(`${placeOf(submission, applicant)}/${step}`);

/** Keeps what a step has sent where `recordsOf` finds it. */
export const keepRecords = (submission: Submission, step: string, content: object, applicant?: Applicant): void =>
  keepAt(`${placeOf(submission, applicant)}/${step}`, content);

export const forgetRecords = (submission: Submission, step: string): void => forget(`v1/${placeOf(submission)}/${step}`);

/** The applications that a user takes part in. */
export const submissionsOf = (user: User): Submission[] => submissions.filter((one) => takesPart(one, user.party.id.value));

export const takesPart = ({ owner, applicants }: Submission, who: string) =>
  owner === who || applicants.some(({ partyId }) => partyId?.value === who);

/** Finds a submission by its number. Refused if the caller doesn't take part in it. */
export function submissionOf(visit: Visit, id: string): Submission {
  const who = ownerOf(visit);
  const found = findOrRefuse(submissions, id, "submissionId");
  return takesPart(found, who) ? found : refuse("PERN_COM_0404", say`There is no record "${id}".`, 404);
}

export const applicantOf = ({ applicants }: Submission, id: string): Applicant => findOrRefuse(applicants, id, "applicantId");

/**
 * Refuses the caller unless they started the application: only they can submit or cancel it, change what it asks for and add applicants.
 */
export function checkPrimary(submission: Submission, visit: Visit): void {
  if (submission.owner !== ownerOf(visit)) refuse("PERN_ORG_0003", "Only the primary applicant can do this.", 403);
}

/** The e-mail addresses that the primary applicant has entered. */
export function addressesOf(submission: Submission): string[] {
  const [first] = submission.applicants;
  const contacts = recordsOf<{ email?: string }[]>(submission, "contacts", first) ?? [];
  return [first?.personalInfo?.email as string | undefined, ...contacts.map(({ email }) => email)].filter((email) => !!email) as string[];
}

/** Only the primary applicant can change their own e-mail address: anyone who receives mail there could register in their name. */
export function checkAddress(submission: Submission, applicant: Applicant, email: unknown, visit: Visit): void {
  if (applicant === submission.applicants[0] && email && !addressesOf(submission).includes(email as string))
    checkPrimary(submission, visit);
}

function checkKept({ cancelled }: Submission): void {
  if (cancelled) refuse("PERN_ORG_0002", "This application has been cancelled.");
}

export function checkDraft(submission: Submission): void {
  if (submission.submitted) refuse("PERN_ORG_0001", "This application has already been submitted.");
  checkKept(submission);
}

/**
 * Resources below `submissions/{submissionId}`, which only the applicants can use. After the application was submitted, writes are refused
 * unless `afterwards` is true.
 */
export const ofSubmission = (area: Area, { afterwards = false } = {}): Area =>
  by(
    "visitor",
    flat(area).map((resource) => ({
      ...resource,
      run(call) {
        const { submissionId, applicantId } = call as unknown as { submissionId: string; applicantId?: string };
        const submission = submissionOf(call.visit, submissionId);
        if (applicantId) applicantOf(submission, applicantId);
        if (resource.method !== "GET") {
          (afterwards ? checkKept : checkDraft)(submission);
          submission.keptOn = now().toISOString();
        }
        return resource.run(call);
      },
    })),
  );

/**
 * A visitor has registered: what they applied for in this session now belongs to the new user, with its files. The visitor can continue
 * until the session ends.
 */
export function handOver(visit: Visit, { party }: User): void {
  const before = ownerOf(visit);
  registeredIn.set(visit.session!.id, party.id.value);
  for (const submission of submissions.filter(({ owner }) => owner === before)) passOn(submission, party);
}

/** Makes a customer the primary applicant and owner of a submission. The files of its previous owner are passed on, too. */
export function passOn(submission: Submission, { id }: Party): void {
  const before = submission.owner;
  submission.owner = id.value;
  const [primary] = submission.applicants;
  if (primary) primary.partyId = id;
  for (const content of contents) if (content.owner === before) content.owner = id.value;
}

/** Removes an applicant, and the card that was chosen for them. */
export function removeApplicant(submission: Submission, id: string): void {
  const { applicants } = submission;
  const at = applicants.findIndex(({ applicantId }) => applicantId.value === id);
  discard(applicants, id, "applicantId");
  recordsOf<{ accountHolderPreferenceDTO: object[] }>(submission, "accountConfiguration", applicants[0])?.accountHolderPreferenceDTO.splice(
    at,
    1,
  );
}
