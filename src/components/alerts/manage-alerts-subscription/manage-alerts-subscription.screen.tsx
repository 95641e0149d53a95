/*
 * Finds the users of a chosen party and lists them in a table, from which one user's alerts can be
 * opened. A choice in the party field runs `findUsers`, which fills or empties the `users`
 * reading, and the table shows what that reading holds. Opening a row hands the username on to
 * `alerts-list` as its `userId`.
 */
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { Results } from "@/framework/elements/api/calls/results";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { PartyInput } from "@/framework/elements/api/people/party-input";
import { fetchPartyUsers, type ListedUser } from "@/framework/elements/api/people/users";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { Party } from "@/records/parties";
import { nls as generic } from "@/resources/nls/generic";
import { nls as list } from "@/resources/nls/user-list-details";
import { nls as common } from "@/resources/nls/user-management-common";
import { nls } from "./texts";

const { subscription } = nls;

const manageAlertsSubscription = ({ dashboard }: ComponentParams) =>
  viewModel({
    party: null as Party | null,
    users: reading(fetchPartyUsers),
    // Reads `this.party` instead of taking an argument, so the field has to store the new choice
    // before it calls this. Without a party the list is cleared, or else the users of the former
    // party would stay on the screen.
    findUsers() {
      if (this.party) this.users.read(this.party.id.value);
      else this.users.clear();
    },
    open: ({ username }: ListedUser) => dashboard.loadComponent("alerts-list", { userId: username }),
  });

/** Finds the customer's user for whom the bank's staff choose alerts. */
export default screen(
  manageAlertsSubscription,
  (vm) => (
    <>
      <PartyInput {...field(vm, "party", vm.findUsers)} />
      <Results reading={vm.users}>
        <Table
          label={subscription.userName}
          rows={vm.users}
          onOpen={vm.open}
          columns={[
            { key: "username", label: subscription.userName },
            { key: "name", label: list.header.fullName, value: (user) => format(generic.common.name, user) },
            {
              key: "userType",
              label: subscription.userType,
              // A user without a type gets an empty cell: the check stops before
              // `enterpriseRoleId` is read from undefined.
              value: ({ userType }) => userType && common.userTypes[userType.enterpriseRoleId],
            },
            { key: "emailId", label: subscription.emailAddress },
            { key: "mobileNumber", label: subscription.mobileNumber },
          ]}
        />
      </Results>
    </>
  ),
  { heading: subscription.heading },
);
