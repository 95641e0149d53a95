import { observable } from "mobx";
import { reading } from "@/framework/elements/api/calls/reading";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchDetails, type GroupCriteria, type UserGroup } from "../user-groups";
import { nls } from "./texts";

const { userGroup: labels, headers, info } = nls;

interface Params {
  /** The company whose groups these are; without one they are the bank's. */
  partyId?: string;
}

const userGroups = ({ dashboard, params: { partyId } }: ComponentParams<Params>) =>
  viewModel({
    criteria: observable<GroupCriteria>({ partyId: partyId ?? "", userGroupName: "", description: "" }),
    groups: reading(fetchDetails),

    opened() {
      dashboard.headerName = partyId ? headers.userGroupManagement : headers.userGroupMaintenance;
      this.groups.retry(); // what was found may have changed meanwhile
    },
    open: ({ id }: UserGroup) => dashboard.loadComponent("admin-user-group-view", { id, partyId }),
    create: () => dashboard.loadComponent("admin-user-group-view", { partyId }),
  });

/** Finds the groups that approval workflows and rules name. */
export default screen(userGroups, ({ criteria, groups, open, create }) => (
  <SearchPage<GroupCriteria, UserGroup>
    criteria={criteria}
    results={groups}
    onCreate={create}
    label={labels.userGroups}
    empty={info.noRecordFound}
    onOpen={open}
    columns={[
      { key: "name", label: labels.groupCode },
      { key: "description", label: labels.groupDescription },
      { key: "users", label: labels.UserCount, value: ({ users }) => users.length },
    ]}
  >
    <TextField label={labels.groupCode} required={!criteria.description && info.noDescription} {...field(criteria, "userGroupName")} />
    <TextField label={labels.groupDescription} {...field(criteria, "description")} />
  </SearchPage>
));
