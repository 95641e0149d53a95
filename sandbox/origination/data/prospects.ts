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

/** Asks somebody whether he takes part in an application, by a link that serves once. */
export interface Invitation {
  notificationId: string;
  username: string;
  submissionId: string;
  applicantId: string;
  used?: boolean;
}

const invitations = stored((): Invitation[] => []);

/** Sends the link. In the sandbox it's found on "/sandbox/codes". */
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

/** Whether a link is on its way to an applicant that he hasn't answered yet. */
export const isInvited = (submissionId: string, { applicantId: { value } }: Applicant): boolean =>
  invitations.some((one) => one.submissionId === submissionId && one.applicantId === value && !one.used);

/** The customer who signs in with this address, or is reached there. */
const isAt = ({ userName, party }: User, address: string): boolean =>
  [userName, party.personalDetails.email.toLowerCase()].includes(address.toLowerCase());

/** Whether an address belongs to somebody who can sign in, and needs no other login. */
export const isKnown = (address: string): boolean => users.some((user) => user.segment === "RETAIL" && isAt(user, address));

/** An invitation that can still be followed, and to what. Whoever has signed in follows his own ones only. */
export function invitationOf(id: string, { session }: Visit): Invitation & { submission: Submission; applicant: Applicant } {
  const invitation = findOrRefuse(invitations, id, "notificationId");
  const user = session?.user;
  if (user && !isAt(user, invitation.username)) refuse("PERN_REG_0015", "This link was sent to somebody else.", 403);
  if (invitation.used) refuse("PERN_REG_0010", user ? "This link was used already." : "This link was used already. Please sign in.");
  const submission = findOrRefuse(submissions, invitation.submissionId, "submissionId");
  if (submission.cancelled) refuse("PERN_ORG_0002", "This application has been cancelled.", 404);
  const applicant = applicantOf(submission, invitation.applicantId);
  const who = user?.party.id.value;
  if (who && applicant.partyId?.value !== who && takesPart(submission, who))
    refuse("PERN_REG_0016", "You take part in this application already.", 403);
  return { ...invitation, submission, applicant };
}

/** The applicant is this customer from now on, and none of the links that were sent to him serves again. */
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

/** Whoever is a user already says that he takes part. Only then does the application show what the bank knows of him. */
export function join(submission: Submission, applicant: Applicant, party: Party): void {
  const isNew = !applicant.partyId;
  accept(submission, applicant, party);
  if (isNew) identify(submission, applicant, party);
}

/** The address that somebody wants to sign in with, by the submission or the invitation, and whether it answers. */
export const addresses = stored(() => new Map<string, { email: string; confirmed?: boolean }>());

export function checkConfirmed(reference: string, email: string): void {
  if (configuration.OriginationConfig!.ORIG_PI_EMAIL_VERIFICATION_REQUIRED === "N") return;
  const address = addresses.get(reference);
  if (!address?.confirmed || address.email !== email)
    refuse("PERN_REG_0011", "Confirm this e-mail address first by the code that was sent to it.");
}

/** New users by the reference number of their registration, with which they may finish it before they sign in. */
export const newUsers = stored(() => new Map<string, User>());

export const newUserOf = (headers: Headers): User =>
  newUsers.get(headers.get("X_OR_REFERENCE_NO") ?? "") ?? refuse("PERN_COM_0401", "Sign in first.", 401);

/** Whether the caller has a user: signed in, or made in this session. */
export const isUser = ({ session }: Visit): boolean => !!session?.user || registeredIn.has(session!.id);
