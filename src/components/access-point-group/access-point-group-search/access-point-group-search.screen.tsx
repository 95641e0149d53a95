import { observable } from "mobx";
import type { TouchPointGroup } from "@/components/limits-enquiry/limits";
import { reading } from "@/framework/elements/api/calls/reading";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls } from "../access-point-group.texts";
import { searchGroups } from "../groups";

const texts = nls.accessPointGroup;

const accessPointGroupSearch = ({ dashboard }: ComponentParams) =>
  viewModel({
    criteria: observable({ code: "", description: "" }),
    groups: reading(searchGroups),
    opened() {
      dashboard.headerName = texts.headerName;
      if (this.groups.value) this.groups.retry(); // one of them may just have been changed
    },
  });

export default screen(accessPointGroupSearch, (vm, dashboard) => (
  <SearchPage
    criteria={vm.criteria}
    results={vm.groups}
    atLeastOne={texts.searchErrorMessage}
    onCreate={() => dashboard.loadComponent("access-point-group-view")}
    label={texts.searchResults}
    onOpen={({ accessPointGroupId: id }: TouchPointGroup) => dashboard.loadComponent("access-point-group-view", { id })}
    columns={[
      { key: "accessPointGroupId", label: texts.groupCode },
      { key: "description", label: texts.description },
      { key: "count", label: texts.numberOfAccessPoints, value: ({ accessPoints }) => accessPoints.length },
    ]}
  >
    <TextField label={texts.groupCode} {...field(vm.criteria, "code")} />
    <TextField label={texts.description} {...field(vm.criteria, "description")} />
  </SearchPage>
));
