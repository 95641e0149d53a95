import { observable } from "mobx";
import { fetchUserTypes } from "@/components/role-transaction-mapping/roles";
import { reading } from "@/framework/elements/api/calls/reading";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchSegments, type Segment } from "../segments";
import { nls } from "../segments.texts";

const texts = nls.SegmentDefinition;

const searchSegments = ({ dashboard }: ComponentParams) =>
  viewModel({
    criteria: observable({ code: "", name: "", enterpriseRole: "" }),
    segments: reading(fetchSegments),
    userTypes: reading(fetchUserTypes),
    opened() {
      dashboard.headerName = texts.header;
      if (!this.userTypes.value) this.userTypes.read();
      if (this.segments.value) this.segments.retry(); // one of them may just have been changed
    },
  });

export default screen(searchSegments, (vm, dashboard) => (
  <SearchPage
    criteria={vm.criteria}
    results={vm.segments}
    onCreate={() => dashboard.loadComponent("create-segments")}
    label={texts.searchResults}
    onOpen={({ code }: Segment) => dashboard.loadComponent("create-segments", { code })}
    columns={[
      { key: "code", label: texts.SegmentCode },
      { key: "name", label: texts.SegmentName },
      { key: "enterpriseRole", label: texts.UserType, options: vm.userTypes.value },
      {
        key: "status",
        label: texts.SegmentStatus,
        options: [
          { value: "ENABLED", label: texts.Enabled },
          { value: "DISABLED", label: texts.Disabled },
        ],
      },
    ]}
  >
    <TextField label={texts.SegmentCode} {...field(vm.criteria, "code")} />
    <TextField label={texts.SegmentName} {...field(vm.criteria, "name")} />
    <SelectField label={texts.UserType} options={vm.userTypes} {...field(vm.criteria, "enterpriseRole")} />
  </SearchPage>
));
