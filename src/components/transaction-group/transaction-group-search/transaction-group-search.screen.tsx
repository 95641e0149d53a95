import { observable } from "mobx";
import type { TaskGroup } from "@/components/limits-enquiry/limits";
import { reading } from "@/framework/elements/api/calls/reading";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { searchGroups } from "../groups";
import { nls } from "../transaction-group.texts";

const texts = nls.fieldname;

const transactionGroupSearch = ({ dashboard }: ComponentParams) =>
  viewModel({
    criteria: observable({ name: "", description: "" }),
    groups: reading(searchGroups),
    opened() {
      dashboard.headerName = nls.headers.transactiongroupheader;
      if (this.groups.value) this.groups.retry(); // one of them may just have been changed
    },
  });

export default screen(transactionGroupSearch, (vm, dashboard) => (
  <>
    <PageSection heading={texts.createInfoHeader}>
      <p>{texts.createInfoMessage}</p>
    </PageSection>
    <SearchPage
      criteria={vm.criteria}
      results={vm.groups}
      atLeastOne={texts.noDescription}
      onCreate={() => dashboard.loadComponent("transaction-group-create")}
      label={texts.transactionGroupList}
      onOpen={({ id }: TaskGroup) => dashboard.loadComponent("transaction-group-create", { id })}
      columns={[
        { key: "name", label: texts.transactionGroupCode },
        { key: "description", label: texts.transactionGroupDesc },
        { key: "count", label: texts.transactionsCount, value: ({ taskDTOs }) => taskDTOs.length },
      ]}
    >
      <TextField label={texts.transactionGroupCode} {...field(vm.criteria, "name")} />
      <TextField label={texts.transactionGroupDesc} {...field(vm.criteria, "description")} />
    </SearchPage>
  </>
));
