/*
 * Builds the search page for users, which variants adapt with their own texts, another action and
 * more details. The fields write straight into the observable criteria, and the types and the
 * found users are readings in the same view model. Opening the page loads the types, which may
 * correct the type selected at first. The actions for a found user open other screens and hand
 * over the user or just the ID.
 */
import { Group } from "@mantine/core";
import { observable } from "mobx";
import type { ReactNode } from "react";
import { reading } from "@/base-models/calls/reading";
import { configuration } from "@/base-models/constants/constants";
import { format } from "@/base-models/formatters";
import type { DashboardContext } from "@/framework/dashboard-context";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import type { Action } from "@/framework/elements/api/display/action";
import { StatusBadge } from "@/framework/elements/api/display/status-badge";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchFoundUserTypes, firstUserType } from "@/records/roles";
import type { User, UserCriteria } from "@/records/users";
import { nls as generic } from "@/resources/nls/generic";
import { nls as staff } from "@/resources/nls/staff";
import { searchUsers, unknownParty } from "../search-users";
import { nls } from "../user-management.texts";
import { nls as headers } from "../user-management-headers.texts";
import type { nls as userTexts } from "../user-search-list.texts";

const { fieldname: labels } = nls;

/**
 * The type has to be given, as it's the one criterion that isn't empty on a blank form.
 */
const noCriteria = (userType: UserCriteria["userType"]): UserCriteria => ({
  userType,
  username: "",
  partyId: "",
  firstName: "",
  lastName: "",
  emailId: "",
  mobileNumber: "",
});

/** Creates the search for users, with actions for each of them. The bank's variant adds another action and more details. */
export const usersScreen = (
  list: typeof userTexts.header,
  more?: (user: User, dashboard: DashboardContext) => Action,
  details?: (user: User) => ReactNode,
) =>
  screen(
    ({ dashboard }: ComponentParams) => {
      const administrator = dashboard.userData.userProfile!;
      // A company's administrator searches for corporate users only: the type is fixed, there's no
      // field for the customer, and a search without criteria is allowed.
      const ofCompany = configuration.userSegment === "CORPADMIN";
      const usual = ofCompany ? "corporateuser" : "retailuser"; // the type that staff mostly search for
      // Starts with the usual type at once, so the page can be shown before the types are loaded.
      const criteria = observable(noCriteria(usual));
      const types = reading(
        () => fetchFoundUserTypes(administrator),
        (types) => {
          // Leaves the type alone if somebody has chosen another one during loading. Otherwise it
          // takes the first suitable type: if the bank has no retail users, the selection can
          // change from retailuser to Administrator, for example.
          if (criteria.userType === usual) criteria.userType = firstUserType(types, usual);
        },
      );
      return viewModel({
        ofCompany,
        criteria,
        types,
        // A getter, because the result depends on the types loaded so far. With a fixed object,
        // clearing the form could bring back a type that the bank doesn't offer.
        get blank() {
          return noCriteria(firstUserType(types.value, usual));
        },
        users: reading(searchUsers),
        // Repeats a search only if there's a result already, so opening the page for the first
        // time sends none.
        opened() {
          this.types.read();
          if (this.users.value) this.users.retry(); // shows changes that were made in the meantime
        },
        // Hands over the type that is selected at this moment, so the form for the new user can
        // start with it. The view passes this method on by itself, so its use of "this" relies on
        // viewModel.
        create() {
          dashboard.loadComponent("users-create", { administrator, ofCompany, lookedFor: this.criteria.userType });
        },
        read: ({ username }: User) => dashboard.loadComponent("user-read", { username }),
        // A locked user goes to the unlocking, which needs only the ID, and others go to the form
        // that asks for a reason. The menu offers locking only for users who aren't locked, as a
        // locked one has a button in the status column.
        toggleLock: (user: User) =>
          user.lockStatus === "LOCK"
            ? dashboard.loadComponent("review-user-unlock", { data: { userId: user.username } })
            : dashboard.loadComponent("user-status", { user }),
        // Hands over the status to be reached, not the present one: a user whose deleteStatus is
        // true gets false, which restores the access.
        toggleAccess: (user: User) => dashboard.loadComponent("user-channel-access", { user, deleteStatus: !user.deleteStatus }),
      });
    },
    ({ criteria, blank, types, users, ofCompany, create, read, toggleLock, toggleAccess }, dashboard) => (
      <SearchPage
        label={list.ariaLabel}
        criteria={criteria}
        blank={blank}
        results={users}
        creates="users-create"
        onCreate={create}
        onOpen={read}
        empty={users.value === unknownParty ? nls.info.invalidPartyId : nls.info.recordNotFound}
        columns={[
          { key: "name", label: list.fullName, value: (user) => format(generic.common.name, user) },
          { key: "username", label: list.userName },
          { key: "contact", label: list.contact, value: ({ emailId, mobileNumber }) => [emailId, mobileNumber] },
          { key: "partyData", label: list.partyData, value: ({ partyId, partyName }) => [partyId?.displayValue, partyName] },
          {
            key: "lockStatus",
            label: list.status,
            // The button's accessible name includes the user, as in "Unlock clerk", since several
            // rows can have a button with the same visible text.
            value: (user) =>
              user.lockStatus === "LOCK" ? (
                <Group gap="xs">
                  <StatusBadge kind="bad">{list.lock}</StatusBadge>
                  <CallButton
                    variant="light"
                    size="compact-sm"
                    aria-label={`${list.toUnlock} ${user.username}`}
                    onClick={() => toggleLock(user)}
                  >
                    {list.toUnlock}
                  </CallButton>
                </Group>
              ) : (
                <StatusBadge kind="good">{list.unlock}</StatusBadge>
              ),
          },
          { key: "deleteStatus", label: list.channelAccess, value: ({ deleteStatus }) => (deleteStatus ? list.inactive : list.active) },
        ]}
        details={details}
        atLeastOne={ofCompany ? undefined : nls.info.dataRequired} // a list of all customers would be of no use
        cancels
        actions={(user) => [
          user.lockStatus !== "LOCK" && { label: list.toLock, onClick: () => toggleLock(user) },
          { label: user.deleteStatus ? list.granted : list.revoked, onClick: () => toggleAccess(user) },
          more?.(user, dashboard),
        ]}
      >
        <SelectField
          label={labels.userType}
          required={nls.info.noUserType}
          options={types}
          disabled={ofCompany}
          help={criteria.userType === "retailuser" && staff.oneIsEnough}
          {...field(criteria, "userType")}
        />
        <TextField label={labels.username} {...field(criteria, "username")} />
        {!ofCompany && <TextField label={labels.partyid} {...field(criteria, "partyId")} />}
        <TextField label={labels.firstname} {...field(criteria, "firstName")} />
        <TextField label={labels.lastname} {...field(criteria, "lastName")} />
        <TextField label={labels.emailid} {...field(criteria, "emailId")} />
        <TextField label={labels.contactmobile} inputMode="tel" {...field(criteria, "mobileNumber")} />
      </SearchPage>
    ),
    { heading: headers.userManagement },
  );
