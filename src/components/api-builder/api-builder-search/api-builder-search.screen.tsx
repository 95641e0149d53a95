/*
 * Searches for the services of one group and lists them, each with an action that opens its
 * details. The `groups` reading fills the select field, the chosen ID is stored in `criteria`, and
 * `SearchPage` receives the criteria together with `found`, the reading that fetches the services
 * for them.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { optionsFrom, optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { toScreen } from "@/framework/elements/api/links/offered";
import { screen, viewModel } from "@/framework/screen";
import { nls } from "../api-builder.texts";
import { fetchGroups, fetchServices } from "../model";
import { Notes } from "../notes";

const { service: labels } = nls;

/**
 * `groups` needs no argument and is named in `reads` below, whereas `found` needs a `groupId` and
 * is left to `SearchPage`. The argument of `found` has the same shape as `criteria`, so a
 * criterion that's added to one has to be added to the other and passed on to `fetchServices`.
 */
const apiBuilderSearch = () =>
  viewModel({
    criteria: observable({ groupId: "" }),
    groups: reading(fetchGroups),
    found: reading(({ groupId }: { groupId: string }) => fetchServices(groupId)),
  });

/** The services of a chosen group. */
export default screen(
  apiBuilderSearch,
  (vm, dashboard) => (
    <>
      <Notes texts={[labels.note, labels.groupNote]} />
      <SearchPage
        criteria={vm.criteria}
        results={vm.found}
        creates="api-builder-create"
        label={labels.details}
        cancels
        empty={labels.noData}
        actions={({ id }) => [{ label: labels.details, onClick: toScreen(dashboard, "api-builder-create", { id }) }]}
        columns={[
          { key: "serviceId", label: labels.listedId },
          { key: "serviceName", label: labels.name },
          { key: "serviceUrl", label: labels.url },
          { key: "methodType", label: labels.method, options: optionsOf(labels.methods) },
        ]}
      >
        <SelectField
          label={nls.group.name}
          required={labels.selectGroup}
          options={optionsFrom(vm.groups, (all) => all.map(({ id = "", groupName }) => ({ value: id, label: groupName })))}
          {...field(vm.criteria, "groupId")}
        />
      </SearchPage>
    </>
  ),
  { heading: labels.header, reads: "groups" },
);
