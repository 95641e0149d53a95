import type { Identifier } from "@/base-models/values";
// biome-ignore lint/style/noRestrictedImports: the bank's own name
import { bank } from "@/resources/bank";
import { raise } from "../../data/alerts";
import { isGuided, isThirdMarket } from "../../data/market";
import { openKey } from "../../data/parties";
import { users } from "../../data/users";
import { daily, now, today } from "../../server/clock";
import { digits } from "../../server/digits";
import { Refusal, refuse, say } from "../../server/refusal";
import type { Visit } from "../../server/session";
import { stored, wholly } from "../../server/state";
import { agrees } from "./agreement";
import { isAffinityCard } from "./card-applications";
import { hasDocuments } from "./documents";
import { loanAccountOf } from "./loan-accounts";
import { costOf } from "./loan-cost";
import { wantedOf } from "./loan-offers";
import { openFor } from "./openings";
import { invite } from "./prospects";
import {
  type Application,
  type Change,
  checkPrimary,
  keepRecords,
  recordsOf,
  type Submission,
  submissionOf,
  submissions,
} from "./submissions";

/** A stage of an application at the bank. */
interface Stage {
  /** The application's status code during this stage. */
  status: string;
  /** In per cent. */
  progress: number;
  /** The action that the applicant has to take. */
  action?: "DocumentUpload" | "OfferDocuments" | "AdditionalInfo" | "CardPreferences";
  /** True if the bank is working on it and the applicant has nothing to do. */
  working?: boolean;
  isDone: (submission: Submission) => boolean;
  /** The text in the application's history once the stage is done. */
  deed: string;
}

/** The primary applicant's answer to the bank's offer. */
export interface Decision {
  status: "ACCEPTED" | "REJECTED";
}

export const decisionOf = (submission: Submission): Decision | undefined => recordsOf<Decision>(submission, "offerDecision");

const has =
  (...steps: string[]) =>
  (submission: Submission) =>
    steps.every((step) => recordsOf(submission, step));

/** A co-applicant hasn't agreed yet. */
const joint: Stage = {
  status: "SUBMISSION_COMPLETED_JOINT_PENDING",
  progress: 0,
  isDone: (submission) => submission.applicants.every((one) => agrees(submission, one)),
  deed: "Applicants registered",
};
const papers: Stage = {
  status: "DOCUMENTS_MISSING",
  progress: 20,
  action: "DocumentUpload",
  isDone: hasDocuments,
  deed: "Documents received",
};
const offer = (progress: number): Stage => ({
  status: "APPROVED",
  progress,
  action: "OfferDocuments",
  isDone: (submission) => decisionOf(submission)?.status === "ACCEPTED",
  deed: "Offer accepted",
});
const details = (progress: number, isDone: Stage["isDone"]): Stage => ({
  status: "CONDITIONED",
  progress,
  action: "AdditionalInfo",
  isDone,
  deed: "Details completed",
});
const preferences: Stage = {
  status: "APPROVED",
  progress: 40,
  action: "CardPreferences",
  isDone: (submission) => has("deliveryPreferences")(submission) && (!isAffinityCard(submission) || has("membership")(submission)),
  deed: "Preferences chosen",
};
const making = "SUBMISSION_IN_PROGRESS";
/** True while the bank closes the day, which completes the work that was started on it. */
let closing = false;
const overnight = (progress: number, deed: string): Stage => ({
  status: making,
  progress,
  working: true,
  isDone: ({ applications: [application] }) =>
    closing ||
    application!.history.some(({ currentStatus, statusUpdatedOn }) => currentStatus === making && statusUpdatedOn.slice(0, 10) < today()),
  deed,
});
/** If the app doesn't ask for a stage's details, they are settled at a branch, by the end of the day on which the stage begins. */
const atBranch = (stage: Stage): Stage => ({
  ...stage,
  isDone: (submission) =>
    stage.isDone(submission) || (closing && submission.applications[0]!.history[0]!.statusUpdatedOn.startsWith(today())),
});
const completed: Stage = { status: "SUBMISSION_COMPLETED", progress: 100, isDone: () => false, deed: "" };
const rejected: Stage = { ...completed, status: "REJECTED" };

/** The account of a home loan is configured before the offer is made. Other loans are arranged after the offer was accepted. */
const homeLoan = [joint, papers, details(40, (submission) => !!loanAccountOf(submission)?.confirmed), offer(70), completed];
const otherLoan = [joint, papers, offer(40), details(70, has("repayment", "fees", "configuration")), completed];

const ways: Record<string, Stage[]> = {
  /** The applicant can change the preferences until the card has been made. */
  CREDIT_CARD: [papers, preferences, overnight(70, "Card made"), completed],
  TERM_DEPOSITS: [overnight(40, "Deposit opened"), completed],
};

/** An approval in principle: no account is opened and no documents are needed. */
const agreed: Stage = { ...completed, status: "APPROVED" };

function wayOf(submission: Submission): Stage[] {
  const { productClass, productSubClass } = submission;
  if (wantedOf(submission).inPrincipalApproval) return [joint, agreed];
  const way = productClass === "LOANS" ? (productSubClass === "LOANS" ? homeLoan : otherLoan) : (ways[productClass] ?? [completed]);
  if (!isGuided()) return way.map((stage) => (stage.action && stage !== papers ? atBranch(stage) : stage));
  // The third market only asks applicants for documents and for their answer to the offer.
  return isThirdMarket() ? way.filter(({ action }) => action !== "AdditionalInfo" && action !== "CardPreferences") : way;
}

export const stageOf = (submission: Submission): Stage =>
  [...wayOf(submission), rejected].find(({ status }) => status === submission.applications[0]!.submissionStatus)!;

function enter(submission: Submission, application: Application, stage: Stage, change: Omit<Change, "currentStatus" | "statusUpdatedOn">) {
  if (stage === completed) {
    application.accountId ??= wholly(() => openFor(submission)); // else a fee that can't be paid would leave an account behind
    application.applicationStatus = "ACCOUNT_OPENING_DONE";
  }
  application.submissionStatus = stage.status;
  application.history.unshift({ currentStatus: stage.status, statusUpdatedOn: now().toISOString(), ...change });
}

const nameOf = ({ applicants }: Submission) => {
  const { firstName = "", lastName = "" } = (applicants[0]!.personalInfo ?? {}) as Record<string, string>;
  return `${firstName} ${lastName}`.trim();
};

function goOn(submission: Submission): void {
  const [application] = submission.applications;
  if (!application || submission.cancelled) return;
  const way = wayOf(submission);
  const at = way.findIndex(({ status }) => status === application.submissionStatus);
  if (at < 0 && application.history.length > 1) return; // it has ended in another way, e.g. it was rejected
  const { status: decided } = decisionOf(submission) ?? {};
  if (decided === "REJECTED") {
    enter(submission, application, rejected, { action: "Offer rejected", actedBy: nameOf(submission), remarks: decided });
    return;
  }
  const next = way.findIndex((stage, place) => place >= at && !stage.isDone(submission));
  if (next === at) return;
  const before = way[at];
  enter(submission, application, way[next]!, {
    action: before?.deed ?? "Application checked",
    actedBy: before?.action ? nameOf(submission) : bank.name,
    ...(before?.action === "OfferDocuments" && { remarks: decided }),
  });
}

/** Numbers of the submissions whose applicant was alerted that the application can't proceed. */
const announced = stored(() => new Set<string>());

/**
 * Moves an application on as far as possible with what the bank has received. If that is refused, e.g. because a deposit can't be paid, the
 * application waits and its applicant gets one alert.
 */
export function proceed(submission: Submission): void {
  try {
    goOn(submission);
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    const { owner, productGroupName: product, submissionId } = submission;
    const user = users.find(({ party }) => party.id.value === owner);
    if (!user || announced.has(submissionId.value)) return;
    announced.add(submissionId.value);
    raise(user, "PI_APPLICATION", { product, reason: error.message });
  }
}

/** Accepts a finished application. An account that needs nothing else opens at once, unless `accountId` names an existing one. */
export function take(submission: Submission, accountId?: Identifier): void {
  const cost = submission.productClass === "LOANS" && costOf(submission);
  if (cost) keepRecords(submission, "disclosedCost", cost);
  const number = digits(10);
  const application: Application = {
    applicationId: openKey(number),
    applicationStatus: "APPLICATION_SUBMITTED",
    submissionStatus: "SUBMISSION_SUBMITTED",
    productCode: submission.productGroupCode,
    accountId,
    history: [
      {
        currentStatus: "SUBMISSION_SUBMITTED",
        statusUpdatedOn: now().toISOString(),
        action: "Application submitted",
        actedBy: nameOf(submission),
      },
    ],
  };
  submission.applications.push(application);
  try {
    goOn(submission);
  } catch (error) {
    submission.applications.pop();
    throw error;
  }
  submission.submitted = true;
  if (application.submissionStatus === joint.status) askAgain(submission);
}

/** Sends a new link to customers who agreed to other terms than the current ones. */
function askAgain(submission: Submission): void {
  for (const applicant of submission.applicants)
    if (applicant.partyId && !agrees(submission, applicant)) invite(submission, applicant, `${applicant.personalInfo?.email}`);
}

/** Finds an application and moves it on as far as possible. Refused if the caller doesn't take part in it. */
export function applicationOf(
  visit: Visit,
  submissionId: string,
  applicationId: string,
): { submission: Submission; application: Application } {
  const submission = submissionOf(visit, submissionId);
  const application = submission.applications.find(({ applicationId: { value } }) => value === applicationId);
  if (!application || submission.cancelled) refuse("PERN_COM_0404", say`There is no record "${applicationId}".`, 404);
  proceed(submission);
  return { submission, application };
}

/** The submission of an application that the bank is still processing. Refused unless the caller is its primary applicant. */
export function unfinishedOf(visit: Visit, submissionId: string, applicationId: string): Submission {
  const { submission } = applicationOf(visit, submissionId, applicationId);
  checkPrimary(submission, visit);
  if (stageOf(submission).progress === 100) refuse("PERN_TRK_0001", "This application has been processed to completion.");
  return submission;
}

daily(() => {
  // What was received today, such as a consent, counts from today even if no applicant has opened the application since.
  submissions.forEach(proceed);
  closing = true;
  try {
    submissions.forEach(proceed);
  } finally {
    closing = false;
  }
});
