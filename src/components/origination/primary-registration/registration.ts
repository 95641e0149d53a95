import { kindOfPerson, relationshipOf } from "../application";
import { type MilitaryStatus, newMilitaryStatus } from "../military-status";
import { fetchOtherDetails, saveOtherDetails } from "../other-details";
import type { StepContext } from "../step";
import { fetchPrimaryInfo, newPrimaryInfo, type PrimaryInfo, savePrimaryInfo } from "./model";
import { type AskedOfPerson, type Eligible, personOf } from "./person-fields";

export interface RegistrationSettings {
  heading?: string;
  /** What is asked beside salutation, name, birth date, citizenship and e-mail address. */
  asks: readonly AskedOfPerson[];
  /** What is taken of somebody who hasn't said so. */
  resident: boolean | null;
  /** Who may apply; anybody unless given. */
  eligible?: (about: StepContext) => Eligible;
  /** Whether the bank wants to know how somebody has come to it. */
  referral: boolean;
  /** Whether the law protects those who serve in the armed forces. */
  service: boolean;
}

/** Who a customer is, the bank knows better than whoever applies with him. */
export const isIdentified = ({ applicant }: StepContext): boolean => !applicant.newApplicant;

type Asking = StepContext<RegistrationSettings>;

interface ApplicantRegistration extends PrimaryInfo {
  referral: string;
  military: MilitaryStatus;
}

/** Whoever begins an application for anything but a card has said so with his requirements; the others haven't. */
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
  // Whoever has said of which country he is a citizen has seen this question, too: without an answer, none is taken for given.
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
