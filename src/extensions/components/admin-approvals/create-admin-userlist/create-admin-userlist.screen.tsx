/*
 * Lets staff search for the list of employees of a branch and go on to edit it. The form picks a
 * branch from those the bank returns, and submitting it reads that branch's list. Choosing another
 * branch clears the results, so a list isn't shown under the wrong branch. The button below the
 * results passes the list to map-admin-userlist, where the changes are made.
 */
import { Button } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { bidi } from "@/base-models/formatters";
import { Members } from "@/components/admin-approvals/admin-user-group-view/members-field";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Results } from "@/framework/elements/api/calls/results";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchBranches } from "@/records/branches";
import { nls as generic } from "@/resources/nls/generic";
import { fetchUserList, type UserList } from "./model";
import { nls } from "./texts";

/**
 * The two readings are independent: branches fills the selection, and list holds the result of the
 * search. An empty list is a normal result: it shows "No Record Found", and the button then says
 * that it creates a list instead of mapping one.
 */
const adminUserList = ({ dashboard }: ComponentParams) =>
  viewModel({
    branchCode: "",
    branches: reading(() => fetchBranches()),
    list: reading(fetchUserList),

    // Neither call is awaited, so the form can appear while both are still under way.
    opened() {
      // Called without a branch code, as the selection needs all the branches.
      this.branches.read();
      this.list.retry(); // the list may have changed while another screen was open
    },
    // The list is passed even when it has no users, because its branchCode tells the next screen
    // which branch to edit.
    map: (list: UserList) => dashboard.loadComponent("map-admin-userlist", { list }),
  });

/** Shows which of the bank's staff work for a branch, and leads to changing that list. */
export default screen(
  adminUserList,
  (vm) => (
    <>
      <FormPage submit={generic.common.search} onCancel={null} onSubmit={() => vm.list.read(vm.branchCode)}>
        <PageSection heading={nls.search}>
          <SelectField
            label={nls.branchCode}
            required
            options={optionsFrom(vm.branches, (all) => all.map(({ id, branchName }) => ({ value: id, label: bidi`${id}, ${branchName}` })))}
            {...field(vm, "branchCode", vm.list.clear)}
          />
        </PageSection>
      </FormPage>
      <Results reading={vm.list}>
        <Loaded reading={vm.list}>
          {(list) => (
            <PageSection heading={nls.list}>
              {list.users?.length ? <Members users={list.users} nameLabel={nls.name} /> : <p>{nls.noRecord}</p>}
              <Button mt="md" onClick={() => vm.map(list)}>
                {list.users?.length ? nls.map : nls.create}
              </Button>
            </PageSection>
          )}
        </Loaded>
      </Results>
    </>
  ),
  { heading: nls.heading },
);
