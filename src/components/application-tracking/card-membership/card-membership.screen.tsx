/*
 * Shows the programme name from the offer's terms and lets the membership number be entered if
 * those terms include an affinity card. The number is read from and written to the same `url`,
 * whose placeholders are filled from `application.tracked`. The name is taken from the offer each
 * time, not from the stored record.
 */
import { baseService, fetchRecord } from "@/base-models/service-base";
import { type StepContext, step } from "@/components/origination/step";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls as tracked } from "../application-details-view/texts";
import { nls } from "./texts";

interface Membership {
  membershipNumber: string;
}

const url = "submissions/{submissionId}/applications/{applicationId}/membership";

/** Returns the name of the membership programme that the card belongs to. Empty if there is none. */
const programmeOf = ({ application: { offer } }: StepContext): string => offer?.terms?.affinityProgramName ?? "";
/**
 * Decides both whether the number can be edited and whether `save` sends it, so the two can't
 * disagree.
 */
const isForMembers = ({ application: { offer } }: StepContext): boolean => !!offer?.terms?.affinityCard;

async function fetchMembership({ application }: StepContext): Promise<Membership | undefined> {
  const held: Partial<Membership> | undefined = await fetchRecord("membershipDetails", { url, optional: true }, application.tracked!);
  // An undefined record stays undefined, which keeps "nothing stored" apart from a stored record
  // that lacks a number.
  return held && { membershipNumber: held.membershipNumber ?? "" };
}

/** The step that shows the card's membership programme and asks for the applicant's number in it. */
export default step({
  initialValues: (): Membership => ({ membershipNumber: "" }),
  read: fetchMembership,
  fields: (membership, about) => (
    <FormSection>
      <ReadOnly label={nls.memberName} value={programmeOf(about) || tracked.noMembership} />
      <TextField label={nls.memberNumber} maxLength={20} readOnly={!isForMembers(about)} {...field(membership, "membershipNumber")} />
    </FormSection>
  ),
  async save({ membershipNumber }, about) {
    const membershipName = programmeOf(about);
    // Without an affinity card nothing is sent, and the step still counts as saved because the
    // function returns normally.
    if (isForMembers(about)) await baseService.update({ url, body: { membershipNumber, membershipName } }, about.application.tracked!);
  },
  rows: ({ membershipNumber }, _, about) => [
    { label: nls.memberName, value: programmeOf(about) },
    { label: nls.memberNumber, value: membershipNumber },
  ],
});
