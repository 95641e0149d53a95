/*
 * Turns applicants into users, either directly for the primary applicant or through an invitation
 * for anyone on the application. An address is first recorded under a reference, which is the
 * submission id or the notification id, and a code is sent to it. Entering the code marks that
 * record as confirmed, and registration then checks it under the same reference before makeUser
 * runs. Someone who follows an invitation while signed in skips these steps and joins with the
 * existing party.
 */
import type { Identifier } from "@/base-models/values";
import { type User, users } from "../data/users";
import { digits } from "../server/digits";
import { resendCode, sendCode } from "../server/factor";
import { properties } from "../server/lookup";
import { refuse } from "../server/refusal";
import { type Area, by, get, patch, post, put } from "../server/resource";
import { isToken } from "../server/token";
import { passSteps } from "../sign-in/data/login-flow";
import { addUser, register } from "../sign-in/data/registrations";
import { agrees } from "./data/agreement";
import { wantedOf } from "./data/loan-offers";
import { customerOf } from "./data/new-customers";
import { nameOf } from "./data/openings";
import { accept, addresses, checkConfirmed, invitationOf, invite, isKnown, join, newUsers } from "./data/prospects";
import { type Applicant, addressesOf, applicantOf, checkPrimary, handOver, type Submission, submissionOf } from "./data/submissions";
import { purposeOf } from "./data/summaries";

/**
 * Lowercases the address because makeUser stores user names that way; otherwise another spelling
 * of a taken name would pass. It runs when the code is requested and again at registration, since
 * the name may be taken in between.
 */
const checkFree = (email: string) => {
  if (users.some(({ userName }) => userName === email.toLowerCase()))
    refuse("PERN_REG_0004", "This email address is already registered. Please log in, or use another one.");
};

/** Creates a user for an applicant, with the e-mail address as user name. */
function makeUser(submission: Submission, applicant: Applicant, email: string, password: string): User {
  // The party is the customer record made from the application, so the new user starts with the
  // applicant's own details.
  const party = customerOf(submission, applicant);
  const user = addUser(register("user or password", party), email.toLowerCase(), password);
  // Keeps the address as it was typed, while the user name above is in lower case.
  party.personalDetails.email = email;
  passSteps(user, "SETUP_SECURITY_QUESTIONS", "ACCEPT_TERMS_CONDS"); // the registration has asked for both
  return user;
}

/** Markets name the applicant by either member, and send the whole identifier or only its value. */
const person = { "partyId?": "any", "applicantId?": "text" } as const;

/**
 * The applicant id wins if both are sent. A partyId of { value: "17" } and a plain "17" both give
 * "17", since a string has no value member and falls through to the template. With neither, the
 * result is the text "undefined", which doesn't equal the missing party id of an applicant without
 * one.
 */
function personIn({ partyId, applicantId }: { partyId?: unknown; applicantId?: string }): string {
  return applicantId ?? (partyId as Partial<Identifier> | undefined)?.value ?? `${partyId}`;
}

/** Resources that check and resend the code that was sent to an e-mail address. */
function codeAt(place: string): Area {
  // The cast is for the compiler only: it leaves {reference} as the one parameter that handlers
  // see, while the full path is used at run time.
  const address = `${place}/{reference}` as "{reference}";
  return [
    patch(address, ({ reference }) => resendCode(reference)),
    put(`${address}/authentication` as const, ({ reference, headers }) => {
      const tokenValid = isToken(reference, headers);
      // Relies on the entry that the request for a code stored under this reference. A wrong code
      // changes nothing and is answered with tokenValid false rather than a refusal.
      if (tokenValid) addresses.get(reference)!.confirmed = true;
      return { tokenValid };
    }),
  ];
}

export default by("visitor", [
  properties("OriginationConfig", { ORIG_PI_EMAIL_VERIFICATION_REQUIRED: "Y" }),
  post("me/emailVerification/otp", { email: "text", "submissionId?": "text", "notificationId?": "text" }, ({ body, visit }) => {
    const { email, submissionId, notificationId } = body;
    if (notificationId) invitationOf(notificationId, visit);
    else submissionOf(visit, submissionId ?? "");
    checkFree(email);
    const reference = notificationId ?? submissionId!;
    // Replaces any earlier entry, including its confirmed mark, so a newly entered address has to
    // be confirmed again.
    addresses.set(reference, { email });
    sendCode(email, "Registration, e-mail", reference);
  }),
  codeAt("me/emailVerification/validateAndResend"),
  codeAt("registration/prospect/varificationCode/validateAndResend"), // for registration by a link, in the first market

  post("registration/prospect", { username: "text", password: "secret", ...person, submissionId: "text" }, ({ body, visit }) => {
    const submission = submissionOf(visit, body.submissionId);
    checkPrimary(submission, visit);
    const [applicant] = submission.applicants;
    // The first applicant is the primary one, and either of their ids will do.
    if (!applicant || ![applicant.applicantId.value, applicant.partyId?.value].includes(personIn(body)))
      refuse("PERN_REG_0012", "Only the primary applicant can register this way.");
    checkFree(body.username);
    // Looks under the submission id, the reference used when no notification id was sent. All
    // checks stand before makeUser, so a refusal leaves no half-registered user.
    checkConfirmed(body.submissionId, body.username);
    const user = makeUser(submission, applicant, body.username, body.password);
    handOver(visit, user);
    // Links this answer to the new user in newUsers. The number is returned both in the body and
    // in a header.
    const referenceNo = digits(12);
    newUsers.set(referenceNo, user);
    const status = { result: "SUCCESSFUL", referenceNumber: referenceNo };
    return Response.json({ status }, { headers: { X_OR_REFERENCE_NO: referenceNo } });
  }),

  post(
    "registration/prospect/notification",
    { username: "text", ...person, submissionId: "id", "applicationId?": "id" },
    ({ body, visit }) => {
      const submission = submissionOf(visit, body.submissionId.value);
      const who = personIn(body);
      // The id may be a party's or an applicant's, so party ids are tried first and applicantOf
      // takes whatever is left.
      const applicant = submission.applicants.find(({ partyId }) => partyId?.value === who) ?? applicantOf(submission, who);
      // Co-applicants can invite the primary one, too: a visitor may have lost access to the application by closing the browser.
      if (applicant !== submission.applicants[0]) checkPrimary(submission, visit);
      // False for an applicant without a party id, as undefined equals no user's id.
      const isUser = users.some(({ party }) => party.id.value === applicant.partyId?.value);
      // Both conditions are needed: a user who hasn't agreed yet can still be sent a new link.
      if (isUser && agrees(submission, applicant)) refuse("PERN_REG_0013", "This applicant has already joined.");
      // Since the primary applicant can be invited without checkPrimary, the link may go only to
      // an address already on the application.
      if (applicant === submission.applicants[0] && !addressesOf(submission).includes(body.username))
        refuse("PERN_REG_0014", "The link can be sent only to the address that the primary applicant entered.");
      invite(submission, applicant, body.username);
    },
  ),
  get("registration/prospect/notification/{notificationId}", ({ notificationId, visit }) => {
    const { username, submission, applicant } = invitationOf(notificationId, visit);
    const { requestedAmount, requestedTenure } = wantedOf(submission);
    return {
      username,
      isUser: isKnown(username),
      productGroupName: submission.productGroupName,
      productClass: submission.productClass,
      others: submission.applicants.filter((one) => one !== applicant).map(nameOf),
      requestedAmount,
      requestedTenure,
      purpose: purposeOf(submission),
    };
  }),
  put(
    "registration/prospect/notification/{notificationId}",
    { "username?": "text", "password?": "secret", notificationId: "text" },
    ({ notificationId, visit, body: { username = "", password = "" } }) => {
      const { submission, applicant } = invitationOf(notificationId, visit);
      // Returns before the body is looked at, so a signed-in user needs no name, password or code.
      if (visit.session?.user) return join(submission, applicant, visit.session.user.party);
      if (!username || !password) refuse("PERN_REG_0017", "Please enter user name and password.");
      checkFree(username);
      // The code for an invitation was recorded under the notification id, not the submission id.
      checkConfirmed(notificationId, username);
      const { party } = makeUser(submission, applicant, username, password);
      accept(submission, applicant, party);
    },
  ),
]);
