/*
 * Lets the help desk search for a customer and open that customer's screens. The search form
 * writes to the observable `criteria`, and `SearchPage` shows what the `users` reading finds for
 * them. Each row has an action that passes its user to the model's `lookAs`, which deals with
 * unsent entries before it starts the customer's view. Administrators are taken out of the user
 * types on offer.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { hasUnsent } from "@/framework/elements/core/dashboard/entries";
import { confirmDiscard } from "@/framework/elements/core/shell/leave-visit";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { lookAs } from "@/framework/session/view-as-customer";
import { fetchFoundUserTypes } from "@/records/roles";
import type { User, UserCriteria } from "@/records/users";
import { nls as generic } from "@/resources/nls/generic";
import { nls as common } from "@/resources/nls/user-management-common";
import { searchUsers } from "../search-users";
import { nls } from "./texts";

const { helpDeskUser: labels } = nls;

/** Finds the customer whose screens an employee of the help desk has to see. */
const helpDeskUserSearch = ({ dashboard }: ComponentParams) => {
  // The employee's profile has to be loaded before this screen is opened: it decides which user
  // types can be found, and its user name is passed on when a customer's view starts.
  const staff = dashboard.userData.userProfile!;
  return viewModel({
    criteria: observable<Pick<UserCriteria, "userType" | "username" | "partyId">>({ userType: "", username: "", partyId: "" }),
    types: reading(async () => (await fetchFoundUserTypes(staff)).filter(({ value }) => value !== "administrator")),
    users: reading((criteria: Pick<UserCriteria, "userType" | "username" | "partyId">) => searchUsers(criteria)),
    /** Reloads the page with the customer's screens. If entries on other screens would be lost, the employee is asked first. */
    async lookAs({ username }: User) {
      // `hasUnsent` comes first, so the question appears just when something would be lost, and
      // the answer No ends the method here. Inside this method, `lookAs` is the imported function,
      // because a method's name isn't a variable in its own body.
      if (!hasUnsent() || (await confirmDiscard())) await lookAs(username, staff.userName);
    },
  });
};

/**
 * Here `lookAs` is the model's method and hides the import, so the row's action can't bypass the
 * question about unsent entries. The blank criteria repeat the chosen type: with "Retail" and two
 * empty fields the form still counts as blank, and the message asks for a user name or party ID.
 */
export default screen(
  helpDeskUserSearch,
  ({ criteria, types, users, lookAs }) => (
    <SearchPage
      label={labels.searchResults}
      criteria={criteria}
      blank={{ userType: criteria.userType, username: "", partyId: "" }} // the type alone isn't enough for a search
      atLeastOne={labels.searchErrorMessage}
      results={users}
      empty={labels.recordNotFound}
      columns={[
        { key: "username", label: labels.userName },
        { key: "name", label: labels.fullName, value: (user) => format(generic.common.name, user) },
        { key: "partyId", label: labels.partyId, value: ({ partyId }) => partyId?.displayValue },
        { key: "userType", label: labels.userSegment, value: ({ userType }) => common.userTypes[userType.enterpriseRoleId] },
      ]}
      actions={(user) => [{ label: labels.lookAs, onClick: () => lookAs(user) }]}
    >
      <SelectField label={labels.userType} required={labels.noUserType} options={types} {...field(criteria, "userType")} />
      <TextField label={labels.userName} {...field(criteria, "username")} />
      <TextField label={labels.partyId} {...field(criteria, "partyId")} />
    </SearchPage>
  ),
  { heading: labels.headerName, reads: "types" },
);
