/*
 * Serves the parts of a loan or deposit application that describe one applicant, and refuses
 * records that break the rules set here. Identity documents, addresses and contacts share one path
 * through list: the request is resolved to a submission and an applicant, the whole list is
 * checked, e-mail addresses are checked, missing ids are filled in, and then the list is stored
 * under its step name. That step name is both the last part of the URL and the storage key, so the
 * check on documents can read what other applicants have stored under "identifications". The
 * enumerations at the end supply choices for forms.
 */
import { today } from "../server/clock";
import { entry } from "../server/collection";
import { digits } from "../server/digits";
import { enumeration } from "../server/lookup";
import { pick } from "../server/records";
import { refuse } from "../server/refusal";
import { type Area, get, post } from "../server/resource";
import { type Fields, listOf, oneOf, type Shaped } from "../server/shape";
import { identityDocuments } from "./data/identity-documents";
import { place } from "./data/places";
import { checkStay } from "./data/stays";
import {
  type Applicant,
  applicantOf,
  checkAddress,
  keepRecords,
  ofSubmission,
  recordsOf,
  type Submission,
  submissionOf,
} from "./data/submissions";

/**
 * A question mark at the end of a key marks a member that may be left out, so only type and id
 * have to be sent for a document.
 */
const identification = {
  "identificationId?": "text",
  type: "text",
  id: "text",
  "placeOfIssue?": "text",
  "issueDate?": "date",
  "expiryDate?": "date",
} as const satisfies Fields;

const address = {
  type: oneOf("RES", "PST"),
  "status?": oneOf("CURRENT", "PAST"),
  "accomodationType?": "text",
  "stayingSince?": "date",
  "sameAsCurrent?": "flag",
  postalAddress: place,
  "landlordName?": "text",
  "landlordPhoneNumber?": { number: "text" },
  "landlordAddress?": { ...place, "zipCode?": "text" },
} as const satisfies Fields;

const contact = {
  "contactId?": "text",
  contactType: "text",
  "phone?": { "areaCode?": "text", number: "text" },
  "email?": "text",
} as const satisfies Fields;

const below = "submissions/{submissionId}/applicants/{applicantId}";

/** Resources for a list of an applicant's records. It's always sent as a whole and replaces the previous one. */
function list<const Entry extends Fields>(
  step: string,
  {
    read,
    sends,
    answers,
    tells,
    key,
    shape,
    check,
  }: {
    /** Names of the list when it's read, when it's sent and in the response to that. */
    read: string;
    /**
     * Also the key under which the handler finds the records in the body, so the schema and the
     * lookup can't drift apart.
     */
    sends: string;
    answers: string;
    /** Members of each record that are returned after sending. */
    tells: string[];
    /**
     * Member that holds the record's id. It should be one of tells as well, or the sender doesn't
     * learn the id that was generated.
     */
    key: string;
    shape: Entry;
    /**
     * Returns nothing, so refusing is its way to stop a list. It sees the complete list and can
     * therefore apply rules across records.
     */
    check: (records: Shaped<Entry>[], submission: Submission, applicant: Applicant) => void;
  },
): Area {
  return [
    get(`${below}/${step}`, ({ submissionId, applicantId, visit }) => {
      const submission = submissionOf(visit, submissionId);
      return { [read]: recordsOf(submission, step, applicantOf(submission, applicantId)) ?? [] };
    }),
    post(`${below}/${step}`, { [sends]: listOf(shape) }, ({ submissionId, applicantId, visit, body }) => {
      const submission = submissionOf(visit, submissionId);
      // The computed key hides the member's type from the compiler, hence the cast. The assertion
      // holds because the schema lists this member without a question mark.
      const sent = (body as Record<string, Shaped<Entry>[]>)[sends]!;
      const applicant = applicantOf(submission, applicantId);
      // Has to come before keepRecords: a refused list then leaves the stored one as it was.
      check(sent, submission, applicant);
      for (const { email } of sent as { email?: string }[]) checkAddress(submission, applicant, email, visit);
      // The record is spread last, so an id that was sent wins over the generated one. A contact
      // sent with contactId "123" keeps it, and one without gets digits(8).
      const records = sent.map((record) => ({ [key]: digits(8), ...record }));
      keepRecords(submission, step, records, applicant);
      return { [answers]: records.map((record) => pick(record as Record<string, unknown>, ...tells)) };
    }),
  ];
}

/** An applicant's identity documents, addresses and contacts. */
export default [
  ofSubmission([
    list("identifications", {
      read: "identifications",
      sends: "identificationDTOs",
      answers: "identifications",
      tells: ["identificationId"],
      key: "identificationId",
      shape: identification,
      check(records, submission, applicant) {
        // Compares objects, not ids. The applicant's own stored documents are left out, so sending
        // the same list again isn't refused as a duplicate.
        const others = submission.applicants.filter((other) => other !== applicant);
        const theirs = others.flatMap((other) => recordsOf<{ type: string; id: string }[]>(submission, "identifications", other) ?? []);
        // Type and number must both match: a passport and a driving licence may share a number.
        if (records.some(({ type, id }) => theirs.some((other) => other.type === type && other.id === id)))
          refuse("PERN_ORG_0021", "Another applicant has already entered this number.");
        const number = records.find(({ type }) => type === "SSN");
        // Hyphens aren't removed first, so "123-45-6789" is refused and "123456789" passes.
        if (number && !/^\d{9}$/.test(number.id)) refuse("PERN_ORG_0011", "A social security number must have nine digits.");
        // The first ten characters are the date without a time, and such strings sort in date
        // order. A document that expires today is still accepted, and one without an expiry date
        // isn't tested.
        if (records.some(({ expiryDate }) => expiryDate && expiryDate.slice(0, 10) < today()))
          refuse("PERN_ORG_0012", "This document has expired.");
      },
    }),
    get(`${below}/addresses/validateStayingSince?stayingSince={stayingSince}`, ({ stayingSince }) => {
      // Turns "20240315" into "2024-03-15", the form with hyphens. Text that isn't exactly eight
      // digits reaches checkStay unchanged.
      checkStay(stayingSince.replace(/^(\d{4})(\d\d)(\d\d)$/, "$1-$2-$3"));
      return { status: { result: "SUCCESSFUL" } };
    }),
    list("addresses", {
      read: "partyAddressDTO",
      sends: "applicantAddressDTOs",
      answers: "applicantAddressDTO",
      tells: ["addressId", "stayingSince", "postalAddress"],
      key: "addressId",
      shape: address,
      check(records) {
        // A residence without a status counts as current, because only "PAST" rules it out. A
        // postal address alone isn't enough.
        const residence = records.find(({ type, status }) => type === "RES" && status !== "PAST");
        if (!residence) return refuse("PERN_ORG_0013", "The bank needs to know where you live.");
        // Tells checkStay whether the same list also holds a past address, which is why the
        // addresses have to arrive together.
        const previous = records.some(({ status }) => status === "PAST");
        if (residence.stayingSince) checkStay(residence.stayingSince, previous);
      },
    }),
    list("contacts", {
      read: "applicantContacts",
      sends: "contactDTOs",
      answers: "applicantContacts",
      tells: ["contactId", "contactType"],
      key: "contactId",
      shape: contact,
      check(records) {
        // A set drops repeated types: for HMO, HMO and PEM its size is 2, less than the 3 records,
        // so the list is refused.
        if (new Set(records.map(({ contactType }) => contactType)).size < records.length)
          refuse("PERN_ORG_0014", "Please enter each type of telephone only once.");
        // The type alone isn't enough: a PEM record with a missing or empty email doesn't count.
        if (!records.some(({ contactType, email }) => contactType === "PEM" && email))
          refuse("PERN_ORG_0015", "The bank needs your email address.");
      },
    }),
    entry(`${below}/otherDetails`, "applicantOtherDetails", {
      "onlineAccessDTO?": { value: "text" },
      "crmReferenceCode?": "text",
      "monthlyRent?": "amount",
      "monthlyMortgage?": "amount",
      "militaryDisclosureDTO?": { protected: "flag", "effectiveDate?": "date", "referenceNo?": "text" },
    }),
  ]),
  enumeration("identityDocument", identityDocuments),
  enumeration("crmReference", { BRANCH: "At a branch", FRIEND: "From a friend", ONLINE: "On the internet", PRESS: "In the press" }),
  enumeration("phoneType", { HMO: "Mobile", HPH: "Home", WPH: "Work" }),
];
