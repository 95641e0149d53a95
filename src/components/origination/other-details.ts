import { emptyToNull } from "@/base-models/left-out";
import { baseService, fetchRecord } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import type { ApplicationKeys } from "@/records/applications";
import type { MilitaryStatus } from "./military-status";

/** An applicant's details that the bank stores separately from the personal ones. Several steps ask for some of them. */
interface OtherDetails {
  /** The e-mail address for online access. */
  onlineAccessDTO?: { value: string };
  /** How the applicant heard about the bank, as a code. */
  crmReferenceCode?: string;
  militaryDisclosureDTO?: MilitaryStatus;
  /** The monthly costs of the applicant's home: rent or mortgage. */
  monthlyRent?: Amount;
  monthlyMortgage?: Amount;
}

const url = "submissions/{submissionId}/applicants/{applicantId}/otherDetails";

export async function fetchOtherDetails(place: ApplicationKeys): Promise<OtherDetails> {
  const held: OtherDetails | undefined = await fetchRecord("applicantOtherDetails", { url, throttle: false, optional: 404 }, place);
  return held ?? {};
}

/** Saves some of the details. The others stay as they are. */
export async function saveOtherDetails(place: ApplicationKeys, more: OtherDetails): Promise<void> {
  const held = await fetchOtherDetails(place);
  const body = emptyToNull({ ...held, ...more });
  await (Object.keys(held).length ? baseService.update({ url, body }, place) : baseService.add({ url, body, repeatable: true }, place));
}
