import { observable } from "mobx";
import { reading } from "@/framework/elements/api/calls/reading";
import { Note } from "@/framework/elements/api/display/question";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls } from "../api-builder.texts";
import { type ApiGroup, fetchGroups, fetchServices } from "../model";

const { group: labels } = nls;

const apiGroupSearch = ({ dashboard }: ComponentParams) =>
  viewModel({
    criteria: observable({ id: "" }),
    all: reading(fetchGroups),
    found: reading(async ({ id }: { id: string }) => (await fetchGroups()).filter((group) => !id || group.id === id)),
    isEmpty: false,

    async openServices({ id = "" }: ApiGroup) {
      if ((await fetchServices(id)).length) await dashboard.loadComponent("api-builder-search", { groupId: id });
      else this.isEmpty = true;
    },
    noted() {
      this.isEmpty = false;
    },
  });

/** The groups of services, all of them where none is chosen. */
export default screen(
  apiGroupSearch,
  (vm, dashboard) => (
    <>
      <p>
        {labels.note} {labels.servicesNote}
      </p>
      <SearchPage
        criteria={vm.criteria}
        results={vm.found}
        onCreate={() => dashboard.loadComponent("api-group-create")}
        label={labels.header}
        onOpen={({ id }) => dashboard.loadComponent("api-group-create", { id })}
        actions={(group) => [{ label: labels.services, onClick: () => vm.openServices(group) }]}
        columns={[
          { key: "groupName", label: labels.name },
          { key: "groupDescription", label: labels.description },
        ]}
      >
        <SelectField
          label={labels.name}
          placeholder={labels.all}
          source={vm.all}
          options={vm.all.value?.map(({ id = "", groupName }) => ({ value: id, label: groupName }))}
          {...field(vm.criteria, "id")}
        />
      </SearchPage>
      {vm.isEmpty && (
        <Note title={labels.error} onClose={vm.noted}>
          {labels.noServices}
        </Note>
      )}
    </>
  ),
  { heading: labels.header, reads: "all" },
);
