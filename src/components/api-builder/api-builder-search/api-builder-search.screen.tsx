import { observable } from "mobx";
import { reading } from "@/framework/elements/api/calls/reading";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls } from "../api-builder.texts";
import { fetchGroups, fetchServices } from "../model";

const { service: labels } = nls;

const apiBuilderSearch = ({ params, dashboard }: ComponentParams<{ groupId?: string }>) =>
  viewModel({
    criteria: observable({ groupId: params.groupId ?? "" }),
    groups: reading(fetchGroups),
    found: reading(({ groupId }: { groupId: string }) => fetchServices(groupId)),

    opened() {
      dashboard.headerName = labels.header;
      this.groups.read();
      if (this.criteria.groupId) this.found.read(this.criteria);
    },
  });

/** The services of a group. */
export default screen(apiBuilderSearch, (vm, dashboard) => (
  <>
    <p>
      {labels.note} {labels.groupNote}
    </p>
    <SearchPage
      criteria={vm.criteria}
      results={vm.found}
      onCreate={() => dashboard.loadComponent("api-builder-create")}
      label={labels.details}
      empty={labels.noData}
      onOpen={({ id }) => dashboard.loadComponent("api-builder-create", { id })}
      columns={[
        { key: "serviceId", label: labels.id },
        { key: "serviceName", label: labels.name },
        { key: "serviceUrl", label: labels.url },
        { key: "methodType", label: labels.method },
      ]}
    >
      <SelectField
        label={nls.group.name}
        required={labels.selectGroup}
        source={vm.groups}
        options={vm.groups.value?.map(({ id = "", groupName }) => ({ value: id, label: groupName }))}
        {...field(vm.criteria, "groupId")}
      />
    </SearchPage>
  </>
));
