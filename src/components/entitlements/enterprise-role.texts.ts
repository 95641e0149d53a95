/*
 * Holds the texts that the search page, the role form and its child role rows share. The test
 * finds buttons, fields and messages by these words, so a changed text has to be changed there
 * too.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("enterprise-role", {
  header: "Enterprise Role Maintenance",
  transactionName: "Enterprise Role",
  roleDetails: "Enterprise Role Details",
  fieldname: { roleName: "Role Name", roleDescription: "Role Description", childRoles: "Enterprise Child Roles" },
  headers: { addAnother: "Add Another child role", mappedChildRoles: "Mapped Child Roles" },
  message: {
    deleteRoleMessage: "Are you sure you want to delete this role?",
    invalidRoleName: "Enter a valid role name",
    invalidRoleDescription: "Enter a valid role description",
  },
  errors: { chidlRoleAlreadyExists: "This child role is already mapped." },
  buttons: { delete: "Delete" },
});
