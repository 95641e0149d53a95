import { bankProperty } from "@/base-models/bank-property";
import { encrypt } from "@/base-models/plugins/encrypt";
import { baseService } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import type { Applicant } from "@/records/applications";
import type { LoanTerm } from "@/records/loan-term";
import type { ProductClass } from "@/records/products";
import type { QuestionAnswer } from "@/records/security-questions";
import { nls } from "@/resources/nls/service-base";
import type { Application } from "../application";
import { fetchRegistrationRequired } from "../submission";

/** By what the bank finds the applicant: the application that is being filled in, or the link that was sent. */
export type ApplicantKeys = { submissionId: string } | { notificationId: string };

export const referenceOf = (place: ApplicantKeys): string => Object.values(place)[0]!;

/** Has a code sent to the address that somebody wants to sign in with. */
export const sendEmailCode = (email: string, place: ApplicantKeys): Promise<unknown> =>
  baseService.add({ url: "me/emailVerification/otp", body: { email, ...place }, repeatable: true });

/** Whether the bank wants a new user to prove that the address is his own. It does unless it says otherwise. */
export const isEmailChecked = async (): Promise<boolean> =>
  (await bankProperty("OriginationConfig", "ORIG_PI_EMAIL_VERIFICATION_REQUIRED")) !== "N";

/** What of an application goes with the link by which one of its applicants registers. */
export type Inviting = Pick<Application, "applicants" | "submissionKey" | "ofApplicants" | "wholeKeys"> &
  Partial<Pick<Application, "applicationId">>;

/** Who registers, as the bank wants to be told. */
function personOf({ applicantId, applicantKey, partyId = applicantId }: Applicant, { ofApplicants, wholeKeys }: Inviting) {
  if (wholeKeys) return { partyId: applicantKey };
  return ofApplicants ? { applicantId: partyId } : { partyId };
}

interface NewUser {
  username: string;
  password: string;
}

/**
 * Makes a user of the primary applicant. The reference number lets him finish the registration before he signs in; there is none where the answer
 * was lost.
 */
export async function register({ username, password }: NewUser, application: Application): Promise<string> {
  const [secret] = await encrypt(password);
  const body = {
    username,
    password: secret,
    submissionId: application.submissionId,
    ...personOf(application.applicants[0]!, application),
  };
  const answer = await baseService.add({
    url: "registration/prospect",
    body,
    async findOutcome() {
      const { registrationRequired } = await fetchRegistrationRequired(application);
      return registrationRequired ? undefined : { status: { result: "SUCCESSFUL" } };
    },
  });
  return answer.getResponseHeader("X_OR_REFERENCE_NO") ?? "";
}

/** Whom a link was sent to, and for what. Not every bank tells more than the first two. */
export interface Invitation {
  username: string;
  productGroupName: string;
  /** He can sign in, and needs no other login. */
  isUser?: boolean;
  /** Without it, something may be borrowed. */
  productClass?: ProductClass;
  /** The names of those who apply with him. */
  others?: readonly string[];
  requestedAmount?: Amount;
  requestedTenure?: Partial<LoanTerm>;
  purpose?: string;
}

export const fetchInvitation = (notificationId: string): Promise<Invitation> =>
  baseService.fetch({ url: "registration/prospect/notification/{notificationId}" }, { notificationId });

/** Whoever has signed in takes part from now on. */
export const joinThroughLink = (notificationId: string): Promise<unknown> =>
  baseService.update(
    { url: "registration/prospect/notification/{notificationId}", body: { notificationId }, repeatable: true },
    { notificationId },
  );

export async function registerThroughLink({ username, password }: NewUser, notificationId: string): Promise<void> {
  const [secret] = await encrypt(password);
  const body = { username, password: secret, notificationId };
  await baseService.update(
    { url: "registration/prospect/notification/{notificationId}", body, repeatable: false, unknownText: nls.mayBeRegistered },
    { notificationId },
  );
}

/** Sends another applicant the link to register by. */
export function registerCoApp(username: string, applicant: Applicant, application: Inviting): Promise<unknown> {
  const { submissionKey: submissionId, applicationId, wholeKeys } = application;
  const body = {
    username,
    submissionId,
    ...personOf(applicant, application),
    ...(wholeKeys && applicationId && { applicationId }),
  };
  return baseService.add({ url: "registration/prospect/notification", body });
}

export function postSecurityQuestions(answers: readonly QuestionAnswer[], referenceNo: string): Promise<unknown> {
  const userSecurityQuestionList = answers.map(({ questionId, answer }) => ({ questionId: `${questionId}`, answer }));
  const body = { userSecurityQuestionList };
  return baseService.add({ url: "me/securityQuestion", body, headers: { X_OR_REFERENCE_NO: referenceNo } });
}

/** Spares a new user at the first login what was settled with the application. */
export async function passLoginSteps(referenceNo: string): Promise<void> {
  for (const loginConfigId of ["SETUP_SECURITY_QUESTIONS", "ACCEPT_TERMS_CONDS"])
    await baseService.add({
      url: "me/loginFlow",
      body: { loginConfigId },
      headers: { X_OR_REFERENCE_NO: referenceNo },
      repeatable: true,
    });
}
