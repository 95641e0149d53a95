/*
 * Configures the shared search screen for user groups. The criteria start from the screen's
 * parameters, go to fetchUserGroups, and the groups found fill the table. Opening a row or
 * creating a group both lead to admin-user-group-view, and the presence of an ID tells that
 * component which of the two is meant.
 */
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { searchScreen } from "@/framework/elements/api/forms/search-screen";
import { fetchUserGroups } from "@/framework/elements/api/people/users";
import { nls } from "./texts";

const { userGroup: labels, headers, info } = nls;

interface Params {
  /** The company whose groups are searched. Without it, the bank's own. */
  partyId?: string;
}

/** Searches for the groups that approval workflows and rules can name. */
export default searchScreen({
  heading: ({ partyId }: Params) => (partyId ? headers.userGroupManagement : headers.userGroupMaintenance),
  fieldsHeading: ({ partyId }) => (partyId ? undefined : headers.adminUserGroupMaintenance),
  cancels: true,
  // The partyId travels with the criteria, although it has no field. It becomes an empty string if
  // there's no company.
  initialValues: ({ partyId = "" }) => ({ partyId, userGroupName: "", description: "" }),
  // Splits off the partyId, because fetchUserGroups takes it separately from the name and
  // description.
  search: ({ partyId, ...named }) => fetchUserGroups(partyId, named),
  fields: (criteria) => (
    <>
      <TextField label={labels.groupCode} {...field(criteria, "userGroupName")} />
      <TextField label={labels.groupDescription} {...field(criteria, "description")} />
    </>
  ),
  label: labels.userGroups,
  empty: info.noRecordFound,
  atLeastOne: info.noDescription,
  columns: [
    { key: "name", label: labels.groupCode },
    { key: "description", label: labels.groupDescription },
    { key: "users", label: labels.UserCount, value: ({ users }) => (users ?? []).length },
  ],
  onOpen({ id }, dashboard, { partyId }) {
    dashboard.loadComponent("admin-user-group-view", { id, partyId });
  },
  // Passes no ID, so the group view has nothing to fetch and begins with a new group for this
  // company.
  onCreate(dashboard, { partyId }) {
    dashboard.loadComponent("admin-user-group-view", { partyId });
  },
});
