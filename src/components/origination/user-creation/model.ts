import type { QuestionAnswer } from "@/components/user-security-question/model";
import { baseService } from "@/framework/base-models/service-base";
import type { Identifier } from "@/framework/dashboard-context";
import { encrypt } from "@/framework/plugins/encrypt";

/** By what the bank finds the applicant: the application that is being filled in, or the link that was sent. */
export type Place = { submissionId: string } | { notificationId: string };

export const referenceOf = (place: Place): string => Object.values(place)[0]!;

/** Has a code sent to the address that somebody wants to sign in with. */
export const sendEmailCode = (email: string, place: Place): Promise<unknown> =>
  baseService.add({ url: "me/emailVerification/otp", data: JSON.stringify({ email, ...place }), repeatable: true });

interface NewUser {
  username: string;
  password: string;
}

/** Makes a user of the primary applicant. The reference number lets him finish the registration before he signs in. */
export async function register({ username, password }: NewUser, partyId: string, submissionId: string): Promise<string> {
  const [secret] = await encrypt(password);
  const data = JSON.stringify({ username, password: secret, partyId, submissionId });
  const answer = await baseService.add({ url: "registration/prospect", data });
  return answer.getResponseHeader("X_OR_REFERENCE_NO") ?? "";
}

/** Whom a link was sent to, and for what. */
export interface Invitation {
  username: string;
  productGroupName: string;
}

export const fetchInvitation = (notificationId: string): Promise<Invitation> =>
  baseService.fetch({ url: "registration/prospect/notification/{notificationId}" }, { notificationId });

export async function registerThroughLink({ username, password }: NewUser, notificationId: string): Promise<void> {
  const [secret] = await encrypt(password);
  const data = JSON.stringify({ username, password: secret, notificationId });
  await baseService.update({ url: "registration/prospect/notification/{notificationId}", data, repeatable: false }, { notificationId });
}

/** Sends another applicant the link to register by. */
export const registerCoApp = (username: string, partyId: string, submissionId: Identifier): Promise<unknown> =>
  baseService.add({ url: "registration/prospect/notification", data: JSON.stringify({ username, partyId, submissionId }) });

export function postSecurityQuestions(answers: readonly QuestionAnswer[], referenceNo: string): Promise<unknown> {
  const userSecurityQuestionList = answers.map(({ questionId, answer }) => ({ questionId: `${questionId}`, answer }));
  const data = JSON.stringify({ userSecurityQuestionList });
  return baseService.add({ url: "me/securityQuestion", data, headers: { X_OR_REFERENCE_NO: referenceNo } });
}
