import { emptyToNull } from "@/base-models/left-out";
import { baseService, fetchRecord } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import type { ApplicationKeys } from "@/records/applications";
import type { MilitaryStatus } from "./military-status";

/** What the bank keeps of an applicant beside his particulars. Several steps ask for some of it. */
interface OtherDetails {
  /** The address that opens the online access. */
  onlineAccessDTO?: { value: string };
  /** How he has come to the bank. */
  crmReferenceCode?: string;
  militaryDisclosureDTO?: MilitaryStatus;
  /** What his home costs. */
  monthlyRent?: Amount;
  monthlyMortgage?: Amount;
}

const url = "submissions/{submissionId}/applicants/{applicantId}/otherDetails";

export async function fetchOtherDetails(place: ApplicationKeys): Promise<OtherDetails> {
  const held: OtherDetails | undefined = await fetchRecord("applicantOtherDetails", { url, throttle: false, optional: 404 }, place);
  return held ?? {};
}

/** Adds to what the bank has of it. */
export async function saveOtherDetails(place: ApplicationKeys, more: OtherDetails): Promise<void> {
  const held = await fetchOtherDetails(place);
  const body = emptyToNull({ ...held, ...more });
  await (Object.keys(held).length ? baseService.update({ url, body }, place) : baseService.add({ url, body, repeatable: true }, place));
}
