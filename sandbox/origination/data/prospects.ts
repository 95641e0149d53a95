import { accounts } from "../../data/accounts";
import { configuration } from "../../data/configuration";
import { registeredIn } from "../../data/contents";
import type { Party } from "../../data/parties";
import { type User, users } from "../../data/users";
import { digits } from "../../server/digits";
import { type Code, codes } from "../../server/factor";
import { findOrRefuse } from "../../server/records";
import { refuse } from "../../server/refusal";
import type { Visit } from "../../server/session";
import { stored } from "../../server/state";
import { agree } from "./agreement";
import { type Applicant, applicantOf, identify, passOn, type Submission, submissions, takesPart } from "./submissions";

/** Asks a person to take part in an application, by a link that works once. */
export interface Invitation {
  notificationId: string;
  username: string;
  submissionId: string;
  applicantId: string;
  used?: boolean;
}

const invitations = stored((): Invitation[] => []);

/** Sends the link to an applicant. In the sandbox, it appears on `/sandbox/codes`. */
export function invite(submission: Submission, { applicantId }: Applicant, username: string): void {
  const notificationId = digits(12);
  invitations.push({ notificationId, username, submissionId: submission.submissionId.value, applicantId: applicantId.value });
  const query = new URLSearchParams({
    homeModule: "origination",
    homeComponent: "product-base",
    context: "index",
    regRefNo: notificationId,
  });
  const letter: Code = { reference: "", to: username, purpose: "Registration link", code: `/index.html?${query}`, at: Date.now() };
  codes.unshift(letter);
}

/** True if the applicant was sent a link and hasn't used it yet. */
export const isInvited = (submissionId: string, { applicantId: { value } }: Applicant): boolean =>
  invitations.some((one) => one.submissionId === submissionId && one.applicantId === value && !one.used);

/** True if this is the user's name for signing in or their e-mail address. */
const isAt = ({ userName, party }: User, address: string): boolean =>
  [userName, party.personalDetails.email.toLowerCase()].includes(address.toLowerCase());

/** True if the address belongs to a customer who can already sign in. */
export const isKnown = (address: string): boolean => users.some((user) => user.segment === "RETAIL" && isAt(user, address));

/** Finds an invitation that can still be used, with its application. Signed-in users can only open links that were sent to them. */
export function invitationOf(id: string, { session }: Visit): Invitation & { submission: Submission; applicant: Applicant } {
  const invitation = findOrRefuse(invitations, id, "notificationId");
  const user = session?.user;
  if (user && !isAt(user, invitation.username)) refuse("PERN_REG_0015", "This link was sent to someone else.", 403);
  if (invitation.used)
    refuse("PERN_REG_0010", user ? "This link has already been used." : "This link has already been used. Please log in.");
  const submission = findOrRefuse(submissions, invitation.submissionId, "submissionId");
  if (submission.cancelled) refuse("PERN_ORG_0002", "This application has been cancelled.", 404);
  const applicant = applicantOf(submission, invitation.applicantId);
  const who = user?.party.id.value;
  if (who && applicant.partyId?.value !== who && takesPart(submission, who))
    refuse("PERN_REG_0016", "You have already joined this application.", 403);
  return { ...invitation, submission, applicant };
}

/** Links an applicant to a customer, who thereby agrees to the terms. All links that were sent to the applicant become invalid. */
export function accept(submission: Submission, applicant: Applicant, party: Party): void {
  if (applicant === submission.applicants[0]) passOn(submission, party);
  applicant.partyId = party.id;
  agree(submission, applicant);
  for (const { accountId } of submission.applications) {
    const account = accounts.find(({ id }) => id.value === accountId?.value);
    const holder = [account, ...(account?.coHolders ?? [])][submission.applicants.indexOf(applicant)];
    if (holder) holder.partyId = party.id;
  }
  for (const invitation of invitations)
    if (invitation.submissionId === submission.submissionId.value && invitation.applicantId === applicant.applicantId.value)
      invitation.used = true;
}

/** Lets an existing user take part. Only now does the application show what the bank knows of them. */
export function join(submission: Submission, applicant: Applicant, party: Party): void {
  const isNew = !applicant.partyId;
  accept(submission, applicant, party);
  if (isNew) identify(submission, applicant, party);
}

/**
 * The e-mail addresses that new users want to sign in with, by submission or invitation number. `confirmed` is true once the code that was
 * sent there has been entered.
 */
export const addresses = stored(() => new Map<string, { email: string; confirmed?: boolean }>());

export function checkConfirmed(reference: string, email: string): void {
  if (configuration.OriginationConfig!.ORIG_PI_EMAIL_VERIFICATION_REQUIRED === "N") return;
  const address = addresses.get(reference);
  if (!address?.confirmed || address.email !== email)
    refuse("PERN_REG_0011", "Please confirm this email address first with the code we sent to it.");
}

/** New users by the reference number of their registration. With it, they can finish registering before they sign in. */
export const newUsers = stored(() => new Map<string, User>());

export const newUserOf = (headers: Headers): User =>
  newUsers.get(headers.get("X_OR_REFERENCE_NO") ?? "") ?? refuse("PERN_COM_0401", "Please log in first.", 401);

/** True if the caller has signed in, or has registered in this session. */
export const isUser = ({ session }: Visit): boolean => !!session?.user || registeredIn.has(session!.id);
