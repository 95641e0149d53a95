import { kindOfPerson, relationshipOf } from "../application";
import { type MilitaryStatus, newMilitaryStatus } from "../military-status";
import { fetchOtherDetails, saveOtherDetails } from "../other-details";
import type { StepContext } from "../step";
import { fetchPrimaryInfo, newPrimaryInfo, type PrimaryInfo, savePrimaryInfo } from "./model";
import { type AskedOfPerson, type Eligible, personOf } from "./person-fields";

export interface RegistrationSettings {
  heading?: string;
  /** Details that are asked for besides salutation, name, birth date, citizenship and e-mail address. */
  asks: readonly AskedOfPerson[];
  /** The initial answer to whether the applicant is a permanent resident. */
  resident: boolean | null;
  /** Returns the requirements for applicants. If this is missing, anyone can apply. */
  eligible?: (about: StepContext) => Eligible;
  /** True if applicants are asked how they heard about the bank. */
  referral: boolean;
  /** True if applicants are asked about service in the armed forces, as the law protects those who serve. */
  service: boolean;
}

/** True for an existing customer, whose name the bank knows. Other applicants can't change it. */
export const isIdentified = ({ applicant }: StepContext): boolean => !applicant.newApplicant;

type Asking = StepContext<RegistrationSettings>;

interface ApplicantRegistration extends PrimaryInfo {
  referral: string;
  military: MilitaryStatus;
}

/**
 * True if this step asks about service in the armed forces. The primary applicant was already asked with the requirements, except for
 * credit cards.
 */
export const isAskedForService = ({ settings, application, applicant }: Asking): boolean =>
  settings.service && (application.productClassName === "CREDIT_CARD" || applicant !== application.applicants[0]);

const hasMore = (about: Asking) => about.settings.referral || isAskedForService(about);

export const newRegistration = ({ settings }: Asking): ApplicantRegistration => ({
  ...newPrimaryInfo(),
  permanentResidence: settings.resident,
  referral: "",
  military: newMilitaryStatus(),
});

export async function fetchRegistration(about: Asking): Promise<Partial<ApplicantRegistration> | undefined> {
  const [person, more] = await Promise.all([fetchPrimaryInfo(about), hasMore(about) ? fetchOtherDetails(about) : undefined]);
  const { crmReferenceCode: referral = "", militaryDisclosureDTO } = more ?? {};
  const military = (isAskedForService(about) && militaryDisclosureDTO) || newMilitaryStatus();
  // The question about permanent residence comes after the citizenship. If only that one was answered, the other stays empty instead of
  // getting its initial answer.
  const answered = person?.citizenship && { permanentResidence: person.permanentResidence ?? null };
  return person && { ...person, ...answered, referral, military };
}

const roleOf = ({ application, applicant: { applicantId, newApplicant } }: Asking) => ({
  applicantRelationshipType: relationshipOf(application, applicantId),
  applicantId,
  ...kindOfPerson(application),
  newApplicant,
});

export async function saveRegistration({ referral, military, ...person }: ApplicantRegistration, about: Asking): Promise<void> {
  const { noOfDependants, ...others } = personOf(person, about.settings.asks);
  await savePrimaryInfo(about, { ...others, noOfDependants: noOfDependants ?? 0 }, roleOf(about));
  if (!hasMore(about)) return;
  await saveOtherDetails(about, { crmReferenceCode: referral, ...(isAskedForService(about) && { militaryDisclosureDTO: military }) });
}
