/*
 * Registers a complaint step by step: the fields fill the initial values, request turns them into
 * what is sent and what is shown, rows lists that for the review, send passes the complaint to the
 * bank, and confirmation shows its number. The nature and the subject are kept apart in matter, as
 * the subjects on offer depend on the nature. A closed complaint can fill in the form beforehand,
 * except for the account.
 */
import { observable } from "mobx";
import type { Identifier } from "@/base-models/values";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { toSelectOption } from "@/framework/elements/api/display/options";
import { dependentOptions } from "@/framework/elements/api/fields/dependent-options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextArea } from "@/framework/elements/api/fields/text-area";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Account } from "@/records/accounts";
import type { Complaint, RegisteredComplaint } from "@/records/complaints";
import { nls as accountTexts } from "@/resources/nls/account-input";
import { createComplaintDetail, fetchNatures, fetchSubjectDetail } from "../model";
import { nls } from "../register-track-compliance.texts";

const { registerTrack: labels } = nls;

/**
 * The values come from the texts, just like the labels. The review uses this list as well, to show
 * the label for the stored value.
 */
const states = [
  { value: labels.id1, label: labels.state1 },
  { value: labels.id2, label: labels.state2 },
];

/**
 * The id is that of the account to preselect. Without either member, the form starts empty.
 */
interface Params {
  id?: Identifier;
  /** A closed complaint that is to be registered again. */
  complaint?: RegisteredComplaint;
}

/**
 * A missing complaint, or a missing member of it, becomes an empty string, so that the text fields
 * start with text and not undefined.
 */
function initialValues({ complaint }: Params) {
  const { broadcodeId = "", subjectId = "", description = "", state = "", branchOffice = "" } = complaint ?? {};
  // Shared by the dependent options and by request, so what is picked in the fields is also what
  // is sent.
  const matter = observable({ broadcodeId, subjectId });
  // Each function loads the options for the member of matter that has the same name, so the names
  // must match.
  const choices = dependentOptions(matter, {
    async broadcodeId() {
      const natures = await fetchNatures();
      return natures.map(({ broadcodeId: value, description: label }) => ({ value, label }));
    },
    async subjectId({ broadcodeId }) {
      const subjects = await fetchSubjectDetail(broadcodeId);
      return subjects.map(({ subjectId: value, description: label }) => ({ value, label }));
    },
  });
  // Keeps the closed complaint, as request may need its texts for the nature and the subject.
  return { complaint, account: null as Account | null, matter, choices, description, state, branchOffice };
}

/** Registers a complaint about one of the customer's accounts. */
export default flow({
  transactionName: labels.regNewComplaint,
  buttons: { review: labels.review, confirm: labels.confirm },

  initialValues,
  // Here complaint stands for the values of the form, and before for the closed complaint, which
  // supplies the stored labels of its nature and subject.
  fields: (complaint, { id, complaint: before }) => (
    <FormSection>
      <AccountInput required preselected={id} {...field(complaint, "account")} />
      <SelectField
        label={labels.natureOfComplaint}
        required
        storedLabel={() => before?.nature}
        {...complaint.choices.field("broadcodeId")}
      />
      <SelectField label={labels.subject} required storedLabel={() => before?.subject} {...complaint.choices.field("subjectId")} />
      <SelectField label={labels.state} required options={states} {...field(complaint, "state")} />
      <TextField label={labels.branchOffice} required maxLength={100} {...field(complaint, "branchOffice")} />
      <TextArea
        label={labels.description}
        required={labels.complaintValidate}
        invalid={labels.complaintValidate}
        validator="COMMENTS"
        maxLength={80}
        {...field(complaint, "description")}
      />
    </FormSection>
  ),
  // Needs an account, which the required field ensures. The nature and the subject are returned as
  // texts beside the complaint, as the complaint itself has only their ids.
  request({ complaint: before, account, matter, choices, description, state, branchOffice }) {
    // Looks up the text of the chosen id in the loaded options. With the id "7" and an option "7"
    // labelled "Cards", it gives "Cards". If the options aren't loaded or lack that id, the closed
    // complaint's text is used.
    const chosen = (member: "broadcodeId" | "subjectId", earlier: "nature" | "subject") =>
      choices
        .field(member)
        .options.value?.map(toSelectOption)
        .find(({ value }) => value === matter[member])?.label ?? before?.[earlier];
    const complaint: Complaint = { accountNo: account!.id.value, ...matter, description, state, branchOffice };
    return { complaint, account: account!.id, nature: chosen("broadcodeId", "nature"), subject: chosen("subjectId", "subject") };
  },
  // Only the state comes with options, as it is still a stored value, while the nature and the
  // subject are already texts.
  rows: ({ complaint, account, nature, subject }) => [
    { label: accountTexts.accountSelected, value: account },
    { label: labels.natureOfComplaint, value: nature },
    { label: labels.subject, value: subject },
    { label: labels.state, value: complaint.state, options: states },
    { label: labels.branchOffice, value: complaint.branchOffice },
    { label: labels.description, value: complaint.description },
  ],
  // Leaves out the account, nature and subject, which are there for the review.
  send: ({ complaint }) => createComplaintDetail(complaint),
  confirmation: ({ complaintRefNO }) => ({
    pending: true, // the bank still has to look into it
    successMessage: labels.registered,
    confirmScreenDetails: [{ label: labels.complaintNumber, value: complaintRefNO, result: true }],
  }),
});
