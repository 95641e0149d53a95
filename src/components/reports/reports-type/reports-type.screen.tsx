/*
 * Lists users and opens the report mapping of the one that's chosen. The model's `read` decides
 * whose users are listed, and it runs on opening and after each change of the user type or the
 * party. Staff choose between administrators and the users of a party; anyone else gets the users
 * of their own party. A mapping can be opened for viewing, or be read first and handed over for
 * editing.
 */
import { readThen } from "@/base-models/calls/read-then";
import { reading } from "@/base-models/calls/reading";
import { configuration } from "@/base-models/constants/constants";
import { format } from "@/base-models/formatters";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { toScreen } from "@/framework/elements/api/links/offered";
import { PartyInput } from "@/framework/elements/api/people/party-input";
import { initialsOf } from "@/framework/elements/api/people/portrait";
import { fetchPartyUsers } from "@/framework/elements/api/people/users";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { Party } from "@/records/parties";
import { nls as generic } from "@/resources/nls/generic";
import { readMapping } from "../report-user-map/report-user-map.flow";
import { nls } from "../reports.texts";

const { mapping: labels } = nls;
const kinds = [
  { value: "ADMIN", label: labels.admin },
  { value: "CORP", label: labels.corporate },
];

/**
 * For users who aren't staff, `kind` stays CORP and `party` stays null, as the fields that change
 * them aren't shown. Their party comes from the user's profile instead.
 */
const reportsType = ({ dashboard }: ComponentParams) => {
  const { userSegment: segment } = configuration;
  return viewModel({
    /** True for the bank's staff. A company's administrator sees only the company's own users. */
    isStaff: segment === "ADMIN",
    kind: segment === "ADMIN" ? "ADMIN" : "CORP",
    party: null as Party | null,
    users: reading(fetchPartyUsers),

    opened() {
      this.read();
    },
    // The list is cleared first, so that users from an earlier choice don't remain beside the new
    // one. If staff have picked CORP but no party yet, no branch applies: nothing is read, and the
    // table stays hidden until there's a party. `party` isn't reset when the type changes, so
    // going back to CORP reads that party's users again.
    read() {
      this.users.clear();
      const own = dashboard.userData.userProfile?.partyId.value;
      if (!this.isStaff) this.users.read(own);
      else if (this.kind === "ADMIN") this.users.read();
      else if (this.party) this.users.read(this.party.id.value);
    },
  });
};

/** Lists users, to choose the reports that they may request. */
export default screen(
  reportsType,
  (vm, dashboard) => (
    <>
      {vm.isStaff && (
        <FormSection heading={labels.chooseUserType}>
          <RadioField label={labels.userType} options={kinds} {...field(vm, "kind", vm.read)} />
          {vm.kind === "CORP" && <PartyInput required {...field(vm, "party", vm.read)} />}
        </FormSection>
      )}
      {(!vm.isStaff || vm.kind === "ADMIN" || vm.party) && (
        <Table
          label={labels.usersList}
          rows={vm.users}
          onOpen={({ username }) => dashboard.loadComponent("report-user-map", { userId: username })}
          actions={({ username }) => [
            { label: labels.viewList, onClick: toScreen(dashboard, "report-user-map", { userId: username }) },
            {
              label: labels.map,
              // The mapping is read before the component opens, and is passed to it as `edited`.
              // The action for viewing passes only the user's ID and leaves the reading to the
              // component.
              onClick: () =>
                readThen(
                  () => readMapping(username),
                  (edited) => dashboard.loadComponent("report-user-map", { userId: username, edited }),
                ),
            },
          ]}
          columns={[
            { key: "username", label: labels.userName },
            { key: "initials", label: labels.initials, value: (user) => initialsOf(format(generic.common.name, user)) },
            { key: "name", label: labels.fullName, value: (user) => format(generic.common.name, user) },
            { key: "contact", label: labels.contact, value: ({ emailId, mobileNumber }) => [emailId, mobileNumber].filter(Boolean) },
          ]}
        />
      )}
    </>
  ),
  { heading: labels.header },
);
