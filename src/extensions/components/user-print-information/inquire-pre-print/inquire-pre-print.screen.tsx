import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { screen } from "@/framework/screen";
import { blankCriteria, kitColumns, kitFields } from "../kit-search";
import { fetchKits, type KitCriteria } from "../kits";
import { nls } from "../pre-print.texts";

const { fieldname: labels } = nls;

const inquirePrePrint = () => ({
  criteria: observable({ ...blankCriteria(), passwordRefNumber: "", partyId: "", userAllocated: "", status: "" as const }),
  kits: reading((criteria: KitCriteria) => fetchKits("Y", criteria)),
});

/** What has become of the passwords that were printed. */
export default screen(
  inquirePrePrint,
  ({ criteria, kits }) => (
    <SearchPage
      label={nls.pageTitle.inquire}
      criteria={criteria}
      results={kits}
      empty={nls.messages.recordNotFound}
      columns={[...kitColumns, { key: "userAllocated", label: labels.userId }, { key: "partyId", label: labels.partyId }]}
    >
      {kitFields(criteria)}
      <SelectField label={labels.status} placeholder={nls.statusAll} options={optionsOf(nls.statuses)} {...field(criteria, "status")} />
      <TextField label={labels.referenceNo} inputMode="numeric" {...field(criteria, "passwordRefNumber")} />
      <TextField label={labels.partyId} {...field(criteria, "partyId")} />
      <TextField label={labels.userId} autoCapitalize="none" {...field(criteria, "userAllocated")} />
    </SearchPage>
  ),
  { heading: nls.pageTitle.inquire },
);
