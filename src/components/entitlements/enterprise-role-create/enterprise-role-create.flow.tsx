/*
 * Defines how an enterprise role is created, edited, viewed and deleted. A saved role passes
 * through enteredOf into the form's shape, and request turns the entries back into what saveRole
 * sends.
 */
import { unlessLate } from "@/base-models/calls/unless-late";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import { nls } from "../enterprise-role.texts";
import { deleteRole, fetchRole, oneRole, saveRole } from "../enterprise-roles";
import { ChildRoleFields, fetchChoices } from "./child-roles";
import { type EnteredRole, enteredOf } from "./entered";

const texts = nls.fieldname;

export default maintenance({
  headings: { CREATE: nls.transactionName, EDIT: nls.transactionName, VIEW: nls.roleDetails },
  // Without an ID there is nothing to load, so this gives a falsy value instead of a loader.
  read: ({ id }: { id?: string }) => id && (async () => enteredOf(await fetchRole(id))),
  before: async ({ id }) => enteredOf(await fetchRole(id)),
  initialValues: (): EnteredRole => ({ enterpriseRoleId: "", enterpriseRoleName: "", description: "", children: [] }),
  endpoint: ({ enterpriseRoleId: id }) => [oneRole, { id }],
  // saveRole draws the same line: an empty ID adds a role, another one updates it.
  isNew: ({ enterpriseRoleId }) => !enterpriseRoleId,
  // Reverses enteredOf: children [{ id: "retailuser" }, { id: "corporateuser" }] become childRoles
  // ["retailuser", "corporateuser"].
  request: ({ enterpriseRoleId: id, children, ...role }) => ({ id, ...role, childRoles: children.map((child) => child.id) }),
  // The choices only put names to the child role IDs, so an empty list is enough to go on with.
  reviewData: async () => ({ choices: await unlessLate(fetchChoices, []) }),
  rows: ({ enterpriseRoleName, description, childRoles }, { choices }) => [
    { label: texts.roleName, value: enterpriseRoleName },
    { label: texts.roleDescription, value: description },
    { label: texts.childRoles, value: childRoles, options: choices },
  ],
  // A name may hold letters, combining marks, joiners, numbers, spaces, underscores and hyphens:
  // "Any customer" passes, "R&D" is refused.
  fields: (role) => (
    <FormSection>
      <TextField
        label={texts.roleName}
        required={nls.message.invalidRoleName}
        maxLength={40}
        rule={(name) => !/^[\p{L}\p{M}\p{Join_C}\p{N} _-]+$/u.test(name) && nls.message.invalidRoleName}
        {...field(role, "enterpriseRoleName")}
      />
      <TextField
        label={texts.roleDescription}
        required={nls.message.invalidRoleDescription}
        maxLength={100}
        {...field(role, "description")}
      />
      <ChildRoleFields role={role} />
    </FormSection>
  ),
  actions: ({ enterpriseRoleId }) => [
    {
      label: nls.buttons.delete,
      final: true,
      question: nls.message.deleteRoleMessage,
      transactionName: nls.transactionName,
      onClick: () => deleteRole(enterpriseRoleId),
    },
  ],
  send: saveRole,
});
