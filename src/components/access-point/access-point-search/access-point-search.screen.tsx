import { observable } from "mobx";
import { reading } from "@/framework/elements/api/calls/reading";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls } from "../access-point.texts";
import { statuses, types } from "../access-point-create/choices";
import { type AccessPoint, searchAccessPoints } from "../access-points";

const texts = nls.accessPoint;

const accessPointSearch = ({ dashboard }: ComponentParams) =>
  viewModel({
    criteria: observable({ id: "", description: "" }),
    found: reading(searchAccessPoints),
    opened() {
      dashboard.headerName = texts.headerName;
      if (this.found.value) this.found.retry(); // one of them may just have been changed
    },
  });

export default screen(accessPointSearch, (vm, dashboard) => (
  <SearchPage
    criteria={vm.criteria}
    results={vm.found}
    atLeastOne={texts.searchErrorMessage}
    onCreate={() => dashboard.loadComponent("access-point-create")}
    label={texts.searchResults}
    onOpen={({ id }: AccessPoint) => dashboard.loadComponent("access-point-create", { id })}
    columns={[
      { key: "description", label: texts.accessPointName },
      { key: "id", label: texts.accessPointId },
      { key: "type", label: texts.accessType, options: types },
      { key: "status", label: texts.accessPointStatus, options: statuses },
    ]}
  >
    <TextField label={texts.accessPointId} {...field(vm.criteria, "id")} />
    <TextField label={texts.accessPointName} {...field(vm.criteria, "description")} />
  </SearchPage>
));
