import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import { nls } from "../enterprise-role.texts";
import { deleteRole, type EnterpriseRole, fetchRole, saveRole } from "../enterprise-roles";
import { ChildRoleFields, ChildRoles } from "./child-roles";
import { type EnteredRole, enteredOf, roleOf } from "./entered";

const texts = nls.fieldname;

export default maintenance({
  headings: { CREATE: nls.transactionName, EDIT: nls.transactionName, VIEW: nls.roleDetails },
  read: ({ id }: { id?: string }) => id && (async () => enteredOf(await fetchRole(id))),
  before: async ({ enterpriseRoleId }) => enteredOf(await fetchRole(enterpriseRoleId)),
  create: (): EnteredRole => ({ enterpriseRoleId: "", enterpriseRoleName: "", description: "", children: [] }),
  isNew: ({ enterpriseRoleId }) => !enterpriseRoleId,
  kept(stored) {
    const { id = "", ...role } = stored as unknown as EnterpriseRole & { id?: string };
    return enteredOf({ ...role, enterpriseRoleId: id });
  },
  rows: ({ enterpriseRoleName, description }) => [
    { label: texts.roleName, value: enterpriseRoleName },
    { label: texts.roleDescription, value: description },
  ],
  details: ({ children }) => <ChildRoles ids={children.map(({ id }) => id)} />,
  fields: (role) => (
    <FormSection>
      <TextField
        label={texts.roleName}
        required={nls.message.invalidRoleName}
        maxLength={40}
        rule={(name) => !/^[\p{L}\p{N} _-]+$/u.test(name) && nls.message.invalidRoleName}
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
      question: nls.message.deleteRoleMessage,
      transactionName: nls.transactionName,
      onClick: () => deleteRole(enterpriseRoleId),
    },
  ],
  send: (role) => saveRole(roleOf(role)),
});
