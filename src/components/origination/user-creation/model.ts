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

/** Identifies the applicant: by their application, or by the link that they were sent. */
export type ApplicantKeys = { submissionId: string } | { notificationId: string };

export const referenceOf = (place: ApplicantKeys): string => Object.values(place)[0]!;

/** Sends a code to the e-mail address with which a new user wants to log in. */
export const sendEmailCode = (email: string, place: ApplicantKeys): Promise<unknown> =>
  baseService.add({ url: "me/emailVerification/otp", body: { email, ...place }, repeatable: true });

/** True unless the bank's settings say that new users don't have to confirm their e-mail address. */
export const isEmailChecked = async (): Promise<boolean> =>
  (await bankProperty("OriginationConfig", "ORIG_PI_EMAIL_VERIFICATION_REQUIRED")) !== "N";

/** The parts of an application that are needed to invite one of its applicants. */
export type Inviting = Pick<Application, "applicants" | "submissionKey" | "settings"> & Partial<Pick<Application, "applicationId">>;

/** Returns the applicant's ID, in the member and format that the bank expects. */
function personOf({ applicantId, applicantKey, partyId = applicantId }: Applicant, { settings }: Inviting) {
  if (settings.wholeKeys) return { partyId: applicantKey };
  return settings.ofApplicants ? { applicantId: partyId } : { partyId };
}

interface NewUser {
  username: string;
  password: string;
}

/**
 * Creates a user for the primary applicant. Returns a reference number, with which the user can complete the registration before the first
 * login. If the response was lost, there is no such number.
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

/** An invitation to take part in an application. Some banks return only the first two members. */
export interface Invitation {
  username: string;
  productGroupName: string;
  /** True if the invited person is already a user and can log in. */
  isUser?: boolean;
  /** If this is missing, the application may be for a loan. */
  productClass?: ProductClass;
  /** The names of the other applicants. */
  others?: readonly string[];
  requestedAmount?: Amount;
  requestedTenure?: Partial<LoanTerm>;
  purpose?: string;
}

export const fetchInvitation = (notificationId: string): Promise<Invitation> =>
  baseService.fetch({ url: "registration/prospect/notification/{notificationId}" }, { notificationId });

/** Adds the signed-in user to the application. */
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

/** Sends another applicant a link to register. */
export function registerCoApp(username: string, applicant: Applicant, application: Inviting): Promise<unknown> {
  const { submissionKey: submissionId, applicationId, settings } = application;
  const body = {
    username,
    submissionId,
    ...personOf(applicant, application),
    ...(settings.wholeKeys && applicationId && { applicationId }),
  };
  return baseService.add({ url: "registration/prospect/notification", body });
}

export function postSecurityQuestions(answers: readonly QuestionAnswer[], referenceNo: string): Promise<unknown> {
  const userSecurityQuestionList = answers.map(({ questionId, answer }) => ({ questionId: `${questionId}`, answer }));
  const body = { userSecurityQuestionList };
  return baseService.add({ url: "me/securityQuestion", body, headers: { X_OR_REFERENCE_NO: referenceNo } });
}

/** Marks steps of the first login as done that the new user has already completed with the application. */
export async function passLoginSteps(referenceNo: string): Promise<void> {
  for (const loginConfigId of ["SETUP_SECURITY_QUESTIONS", "ACCEPT_TERMS_CONDS"])
    await baseService.add({
      url: "me/loginFlow",
      body: { loginConfigId },
      headers: { X_OR_REFERENCE_NO: referenceNo },
      repeatable: true,
    });
}
