/*
 * Configures the shared maintenance flow to view, create, edit and delete one user group. With an
 * ID in the parameters the group is fetched, and without one the flow starts from newUserGroup.
 * The same group object then feeds the form fields, the consent check, the review rows and the
 * confirmation text. The form edits members through MembersField, while the details show them
 * through the plain Members table.
 */
import { showMessages } from "@/base-models/messages";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import type { UserGroup } from "@/records/approval-rules";
import { nls as cancelQuestions } from "@/resources/nls/cancel-questions";
import { nls } from "../admin-user-group/texts";
import { nls as approvals } from "../approvals.texts";
import { deleteUserGroup, fetchUserGroup, newUserGroup, oneUserGroup, saveUserGroup } from "../user-groups";
import { Members, MembersField } from "./members-field";

const { userGroup: labels, info } = nls;

/**
 * A missing id means a new group. The partyId here only seeds that new group; a stored group
 * brings its own.
 */
interface Params {
  id?: string;
  partyId?: string;
}

/** A group of users. If the group is named as approver, any of its members can approve. */
export default maintenance({
  cancelQuestion: cancelQuestions.ruleOrGroup,
  headings: { CREATE: labels.createUserGroup, EDIT: labels.modifyUserGroup, VIEW: labels.title },
  banner: labels.confirmScreenheader,
  // Gives a falsy value instead of a function if there's no ID, so nothing is fetched for a new
  // group.
  read: ({ id }: Params) => id && (() => fetchUserGroup(id)),
  initialValues: ({ partyId }) => newUserGroup(partyId),
  endpoint: ({ id: userGroupId }) => [oneUserGroup, { userGroupId }],
  isNew: ({ id }: UserGroup) => !id,
  rows: ({ name, description, partyId }) => [
    { label: approvals.partyid, value: partyId },
    { label: labels.groupCode, value: name },
    { label: labels.groupDescription, value: description },
  ],
  // No onRemove is passed, so this table has no delete action, unlike the one in the form.
  details: ({ users = [], partyId }) => <Members users={users} partyId={partyId} />,
  send: saveUserGroup,
  // A group with a partyId gets the same text for creation and change. Only without one does isNew
  // choose between the "created" and "updated" texts.
  confirmation: (_answer, { partyId }, { isNew }) => ({
    successMessage: { AUTO_AUTH: partyId ? labels.successMessage : isNew ? labels.successful : labels.editSuccess },
  }),
  actions: ({ id }) => [
    {
      label: labels.delete,
      final: true,
      question: labels.deleteQuestion,
      transactionName: labels.deleteUserGroup,
      onClick: () => deleteUserGroup(id!),
    },
  ],
  // The member list isn't a text field with its own required message, so an empty or missing list
  // is caught here. Returning false withholds consent after the message is shown.
  async consent({ users }) {
    if (!users?.length) showMessages(null, [info.userGroupDataError]);
    return !!users?.length;
  },
  fields: (group) => (
    <FormSection heading={labels.title}>
      <TextField label={labels.groupCode} required={labels.invalidGroupCode} maxLength={40} {...field(group, "name")} />
      <TextField
        label={labels.groupDescription}
        required={labels.invalidGroupDescription}
        maxLength={80}
        {...field(group, "description")}
      />
      <MembersField group={group} />
    </FormSection>
  ),
});
