/*
 * Opens applications and manages the people who apply, up to cancelling. Opening checks the
 * product group, the kind of customer and the state before a submission is created. The other
 * routes find that submission by its id and the visit, and change it or its applicants in place.
 * The first applicant in the list is the primary one, and adding, removing and cancelling go
 * through checkPrimary.
 */
import { isThirdMarket } from "../data/market";
import { checkState, productGroups } from "../products/data/product-catalogue";
import { today } from "../server/clock";
import { digits } from "../server/digits";
import { findOrRefuse, pick } from "../server/records";
import { refuse, say } from "../server/refusal";
import { by, get, post, put, remove } from "../server/resource";
import { type Fields, oneOf } from "../server/shape";
import { confirmed } from "./data/co-applicants";
import { isInvited } from "./data/prospects";
import {
  type Applicant,
  addApplicant,
  applicantOf,
  checkAddress,
  checkPrimary,
  ofSubmission,
  openSubmission,
  removeApplicant,
  type Submission,
  submissionOf,
} from "./data/submissions";

/** Personal details of an applicant. Markets ask for only some of them. */
const personalInfo: Fields = {
  "salutation?": "text",
  "otherSalutation?": "text",
  firstName: "text",
  "middleName?": "text",
  lastName: "text",
  "suffix?": "text",
  "birthDate?": "date",
  "gender?": "text",
  "maritalStatus?": "text",
  "noOfDependants?": "number",
  "citizenship?": "text",
  "citizenshipStatus?": "text",
  "permanentResidence?": "flag",
  "residentCountry?": "text",
  "email?": "text",
};

/** The details that an application can't change for existing customers. */
function identityOf({ newApplicant, personalInfo: { firstName, lastName, birthDate, email } = {} }: Applicant) {
  // For a new applicant the result is empty, so the entered values stand. For a customer, a field
  // that the bank lacks is still present as undefined and overrides the request.
  return newApplicant ? {} : { firstName, lastName, birthDate, email };
}

/** In the third market, the bank lends only to adults who live in the country. */
function checkEligible(
  { state = "" }: Submission,
  { birthDate = "", citizenshipStatus }: { birthDate?: string; citizenshipStatus?: string },
) {
  const age = ["AL", "NE"].includes(state) ? 19 : 18;
  // The latest birth date that is old enough: for age 18 on 2030-06-15 it is 2012-06-15. Dates in
  // this form sort as text, and someone whose birthday is today passes.
  const latest = `${Number(today().slice(0, 4)) - age}${today().slice(4)}`;
  if (birthDate.slice(0, 10) > latest) refuse("PERN_ORG_0019", say`Only people aged ${age} or over can apply.`);
  if (citizenshipStatus === "NON_RESIDENT_ALIEN") refuse("PERN_ORG_0020", "Only citizens and residents can apply.");
}

/** Pages send the kind of person under either name. */
const kindOfPerson = { "partyType?": oneOf("IND"), "applicantType?": oneOf("IND") } as const;
const relationship = oneOf("APPLICANT", "CO_APPLICANT");

export default [
  by(
    "visitor",
    post("submissions", { productGroupCode: "text", "offerId?": "text", "state?": "text" }, ({ body, visit }) => {
      const group = findOrRefuse(productGroups, body.productGroupCode);
      if (visit.session?.user && visit.session.user.segment !== "RETAIL") refuse("PERN_ORG_0022", "Only individuals can apply for this.");
      const home = visit.session?.user?.party.addresses.find(({ type }) => type === "RES")?.postalAddress;
      // Visitors have no known home and skip this check. For customers who live outside the US, a
      // given state is refused even if it matches their address.
      if (body.state && home && (body.state !== home.state || home.country !== "US"))
        refuse("PERN_ORG_0017", "You don't live in the state that was chosen.");
      checkState(group.productTypeConstants, body.state);
      return openSubmission(visit, {
        ...body,
        productGroupName: group.description,
        productClass: group.allowedProductClassName,
        productSubClass: group.productTypeConstants,
      });
    }),
  ),
  ofSubmission([
    /** Without what the steps change: when the application is submitted, that would look like another user's change. */
    get("submissions/{submissionId}", ({ submissionId, visit }) => {
      const { applicants, applications, keptOn, ...submission } = submissionOf(visit, submissionId);
      return { submission };
    }),
    get("submissions/{submissionId}/applicants", ({ submissionId, visit }) => ({
      applicants: submissionOf(visit, submissionId).applicants.map((applicant) =>
        pick(applicant, "applicantId", "applicantRelationshipType", "newApplicant"),
      ),
    })),
    get("submissions/{submissionId}/applicants/{applicantId}", ({ submissionId, applicantId, visit }) => {
      const applicant = applicantOf(submissionOf(visit, submissionId), applicantId);
      // A customer's number is returned only if it differs from the applicant's.
      const partyId = applicant.partyId?.value === applicantId ? undefined : applicant.partyId;
      // The partyId follows the spread, so that undefined hides the stored number. Whether the
      // applicant is invited is worked out for each reply.
      return { applicant: { ...applicant, partyId, invited: isInvited(submissionId, applicant) } };
    }),
    post(
      "submissions/{submissionId}/applicants",
      {
        facilityId: "text",
        productGroupSerialNumber: "text",
        applicantRelationshipType: relationship,
        ...kindOfPerson,
        "personalInfo?": personalInfo,
      },
      ({ submissionId, visit, body }) => {
        const submission = submissionOf(visit, submissionId);
        checkPrimary(submission, visit);
        if (body.facilityId !== submission.facilityId) refuse("PERN_ORG_0004", "This facility belongs to another application.");
        const first = !submission.applicants.length;
        // Refuses both wrong cases at once: a co-applicant on an empty list, and a second primary
        // applicant on a list that has one.
        if (first !== (body.applicantRelationshipType === "APPLICANT"))
          refuse("PERN_ORG_0005", "An application must have one primary applicant, listed first.");
        // The primary applicant is the signed-in customer, or nobody known for a visitor. A
        // co-applicant is a known customer only if one has been confirmed for this submission.
        const party = first ? visit.session?.user?.party : confirmed.get(submissionId);
        const applicant = addApplicant(submission, body.applicantRelationshipType, party);
        // A confirmation serves for one co-applicant; if it stayed, the next one added would get
        // the same party.
        if (!first) confirmed.delete(submissionId);
        if (body.personalInfo) applicant.personalInfo = body.personalInfo;
        return { applicantId: applicant.applicantId };
      },
    ),
    put(
      "submissions/{submissionId}/applicants/{applicantId}",
      { "applicantId?": "text", "applicantRelationshipType?": relationship, "newApplicant?": "flag", ...kindOfPerson, personalInfo },
      ({ submissionId, applicantId, visit, body }) => {
        const submission = submissionOf(visit, submissionId);
        const applicant = applicantOf(submission, applicantId);
        checkAddress(submission, applicant, body.personalInfo.email, visit);
        if (isThirdMarket()) checkEligible(submission, body.personalInfo);
        // The identity is spread last, so it wins over the request. Of the body, only the personal
        // details are stored.
        applicant.personalInfo = { ...body.personalInfo, ...identityOf(applicant) };
      },
    ),
    remove("submissions/{submissionId}/applicants/{applicantId}", ({ submissionId, applicantId, visit }) => {
      const submission = submissionOf(visit, submissionId);
      checkPrimary(submission, visit);
      // Compares objects, not ids, and so relies on applicantOf returning the very entry of the
      // list.
      if (submission.applicants[0] === applicantOf(submission, applicantId))
        refuse("PERN_ORG_0005", "An application must have one primary applicant, listed first.");
      removeApplicant(submission, applicantId);
    }),
    post("submissions/{submissionId}/cancellation", { "reasons?": "any", "remarks?": "text" }, ({ submissionId, visit }) => {
      const submission = submissionOf(visit, submissionId);
      checkPrimary(submission, visit);
      // The submission is marked and not removed, which lets a second cancellation be refused with
      // a code of its own.
      submission.cancelled = true;
      return { cancellationId: digits(8) };
    }),
  ]),
];
