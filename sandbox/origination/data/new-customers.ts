/*
 * Turns what an applicant has entered into a customer record in the shared `parties`. The record
 * is either found by the applicant's `partyId` or created, and a new key is written back to the
 * applicant so that later calls find the same record. The details are rebuilt from the
 * submission's records on each update.
 */
import { type Address, openKey, type Party, parties } from "../../data/parties";
import { users } from "../../data/users";
import { digits } from "../../server/digits";
import { cameByApplication } from "./customer-records";
import { type Applicant, recordsOf, type Submission } from "./submissions";

interface SentAddress extends Pick<Party["addresses"][number], "type"> {
  /** `PAST` if the applicant no longer lives there. */
  status?: string;
  postalAddress: Omit<Address, "zipCode"> & { postalCode?: string };
}

/**
 * Shared by all customers without an address, so it mustn't be changed in place.
 */
const unknown: Address = { line1: "", city: "", state: "", country: "", zipCode: "" };

/** Returns the applicant's customer record. New customers get one, which is updated with what they have entered so far. */
export function customerOf(submission: Submission, applicant: Applicant): Party {
  const customer = Object.values(parties).find(({ id }) => id.value === applicant.partyId?.value);
  // Established customers are returned untouched: what they typed into the application doesn't
  // overwrite their record.
  if (customer && !applicant.newApplicant && !cameByApplication(customer)) return customer;
  const details = detailsOf(submission, applicant);
  if (customer) {
    const { firstName, lastName } = details.personalDetails;
    // Users hold their own copy of the name, which would otherwise keep the old one.
    for (const user of users) if (user.party === customer) Object.assign(user, { firstName, lastName });
    // Changes the existing object, which keeps its `id` and stays the one that users refer to.
    // Details are replaced as a whole, so a field left out now becomes empty.
    return Object.assign(customer, details);
  }

  const number = `5${digits(5)}`;
  const party = { id: openKey(number), ...details };
  Object.assign(parties, { [`customer${number}`]: party });
  // Without this, the next call would create a second customer for the same applicant.
  applicant.partyId = party.id;
  return party;
}

function detailsOf(submission: Submission, applicant: Applicant): Omit<Party, "id"> {
  const {
    firstName = "",
    middleName = "",
    lastName = "",
    birthDate,
    email = "",
  } = (applicant.personalInfo ?? {}) as Record<string, string>;
  const sent = <T extends object>(step: string) => recordsOf<T[]>(submission, step, applicant) ?? [];
  const addresses = sent<SentAddress>("addresses")
    .filter(({ status }) => status !== "PAST")
    .map(({ type, postalAddress: { postalCode = "", ...address } }) => ({ type, postalAddress: { ...address, zipCode: postalCode } }));
  const documentOf = (kind: string): Omit<Party["identifications"][number], "type"> => {
    const {
      id = "",
      placeOfIssue,
      issueDate,
      expiryDate,
    } = sent<Party["identifications"][number]>("identifications").find(({ type }) => type === kind) ?? {};
    // Leaves out the sent `type`, because `PAS` would overwrite `PASSPORT` where this is spread
    // below. A missing document has an empty `id`, which is why `SSN` steps in for `PAN` with
    // `||`.
    return { id, placeOfIssue, issueDate, expiryDate };
  };
  return {
    personalDetails: {
      firstName,
      middleName,
      lastName,
      fullName: [firstName, middleName, lastName].filter(Boolean).join(" "),
      birthDate,
      email,
      mobileNumber: sent<{ phone?: { number: string } }>("contacts").find(({ phone }) => phone)?.phone?.number ?? "",
    },
    addresses: addresses.length ? addresses : [{ type: "RES", postalAddress: unknown }],
    identifications: [
      { type: "PAN", id: documentOf("PAN").id || documentOf("SSN").id },
      { type: "PASSPORT", ...documentOf("PAS") },
    ],
  };
}
