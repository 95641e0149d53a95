/*
 * Lists the groups of services and leads from a group to its settings or its services. The select
 * field writes an ID into `criteria`, and `found` fetches all groups and filters them by it.
 * Opening a group and choosing its parameters load the same component with the group's ID. Its
 * services are fetched before their view is loaded, so that a group without any raises a dialog
 * instead.
 */
import { observable } from "mobx";
import { readThen } from "@/base-models/calls/read-then";
import { reading } from "@/base-models/calls/reading";
import { InfoDialog } from "@/framework/elements/api/display/confirm-dialog";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { toScreen } from "@/framework/elements/api/links/offered";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls } from "../api-builder.texts";
import { fetchGroups, fetchServices, type ListedGroup } from "../model";
import { groupNotes } from "../notes";

const { group: labels } = nls;

/** The option for all groups. */
const all = "ALL";

/**
 * An empty ID, as at the start, and `ALL` both let every group through. With the ID "7", only the
 * group whose `id` is "7" remains.
 */
const apiGroupSearch = ({ dashboard }: ComponentParams) =>
  viewModel({
    criteria: observable({ id: "" }),
    groups: reading(fetchGroups),
    found: reading(async ({ id }: { id: string }) => (await fetchGroups()).filter((group) => !id || id === all || group.id === id)),
    isEmpty: false,

    // Sets `isEmpty` after each successful reading, so a group with services also clears an
    // earlier dialog. For an empty list, `services.length && …` yields 0 and no component is
    // loaded.
    openServices({ id = "" }: ListedGroup) {
      return readThen(
        () => fetchServices(id),
        (services) => {
          this.isEmpty = !services.length;
          return services.length && dashboard.loadComponent("api-builder-group-view", { groupId: id });
        },
      );
    },
    // The dialog gets this method detached from the view model, so `this` has to stay bound to it.
    noted() {
      this.isEmpty = false;
    },
  });

/** The groups of services: the chosen one, or all. */
export default screen(
  apiGroupSearch,
  (vm, dashboard) => (
    <>
      {groupNotes}
      <SearchPage
        criteria={vm.criteria}
        results={vm.found}
        creates="api-group-create"
        label={labels.header}
        onOpen={({ id }) => dashboard.loadComponent("api-group-create", { id })}
        cancels
        actions={(group) => [
          { label: labels.parameters, onClick: toScreen(dashboard, "api-group-create", { id: group.id }) },
          { label: labels.services, onClick: () => vm.openServices(group) },
        ]}
        columns={[
          { key: "moduleName", label: labels.moduleName },
          { key: "groupDescription", label: labels.description },
        ]}
      >
        <SelectField
          label={labels.name}
          options={optionsFrom(vm.groups, (groups) => [
            { value: all, label: labels.all },
            ...groups.map(({ id = "", groupName }) => ({ value: id, label: groupName })),
          ])}
          {...field(vm.criteria, "id")}
        />
      </SearchPage>
      {vm.isEmpty && (
        <InfoDialog title={labels.error} onClose={vm.noted}>
          {labels.noServices}
        </InfoDialog>
      )}
    </>
  ),
  { heading: labels.header, reads: "groups" },
);
