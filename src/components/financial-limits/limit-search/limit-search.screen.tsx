import { observable } from "mobx";
import type { Limit } from "@/components/limits-enquiry/limits";
import { reading } from "@/framework/elements/api/calls/reading";
import { DateRange } from "@/framework/elements/api/fields/date-range";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { kinds, searchLimit } from "../definitions";
import { nls } from "../financial-limits.texts";

const { limit: texts, info } = nls;

const limitSearch = ({ dashboard }: ComponentParams) =>
  viewModel({
    criteria: observable({ limitType: "", limitName: "", limitDescription: "", fromDate: "", toDate: "" }),
    results: reading(searchLimit),
    opened() {
      dashboard.headerName = texts.limitheader;
      if (this.results.value) this.results.retry(); // one of them may just have been deleted
    },
  });

export default screen(limitSearch, (vm, dashboard) => (
  <>
    <p>{info.searchMessage}</p>
    <SearchPage
      criteria={vm.criteria}
      results={vm.results}
      onCreate={() => dashboard.loadComponent("create-limit")}
      label={texts.limitSearch}
      onOpen={({ limitId }: Limit) => dashboard.loadComponent("limit-view", { id: limitId! })}
      columns={[
        { key: "limitName", label: texts.LimitName },
        { key: "limitId", label: texts.limitCode },
        { key: "limitDescription", label: texts.limitDescription },
        { key: "limitType", label: texts.LimitType, options: kinds },
        {
          key: "minAmount",
          label: texts.minAmount,
          value: ({ amountRange }) => amountRange?.minTransaction,
        },
        {
          key: "maxAmount",
          label: texts.maxAmount,
          value: ({ amountRange, maxAmount }) => amountRange?.maxTransaction ?? maxAmount,
        },
        { key: "maxCount", label: texts.maxTransactions },
        { key: "updatedOn", label: texts.updationDate },
      ]}
    >
      <SelectField label={texts.LimitType} options={kinds} {...field(vm.criteria, "limitType")} />
      <TextField label={texts.LimitName} {...field(vm.criteria, "limitName")} />
      <TextField label={texts.limitDescription} {...field(vm.criteria, "limitDescription")} />
      <DateRange from={field(vm.criteria, "fromDate")} to={field(vm.criteria, "toDate")} />
    </SearchPage>
  </>
));
