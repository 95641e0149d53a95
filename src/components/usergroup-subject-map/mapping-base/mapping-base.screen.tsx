/*
 * Searches mappings by code, description or group, and leads to changing one or creating another.
 * The view model holds the criteria, the results and the choices, which are loaded whenever the
 * screen opens. Until the choices have arrived, the page offers neither opening nor creating,
 * because both hand them to the next component. The choices also supply the names of the groups in
 * the results and in the search field.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { labelsFrom, optionsFrom } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { MailSubjectMapping } from "@/records/mails";
import { fetchChoices, fetchMappings, newMapping } from "./model";
import { nls } from "./texts";

const mappingBase = ({ dashboard }: ComponentParams) =>
  viewModel({
    criteria: observable({ mappingCode: "", mappingDescription: "", groupId: "" }),
    mappings: reading(fetchMappings),
    choices: reading(fetchChoices),

    opened() {
      this.choices.read();
      // There are results just after a search, so the first opening sends none. On a return to the
      // screen the last search is repeated.
      if (this.mappings.value) this.mappings.retry(); // one of them may just have been changed
    },
    // Passes a copy that combines the mapping with the choices, so the row in the results stays as
    // it is. The choices are spread last and win where names coincide. They can't be missing here,
    // as the page passes this method on only once they are loaded.
    open(mapping: MailSubjectMapping) {
      return dashboard.loadComponent("mapping-update", { mapping: { ...mapping, ...this.choices.value! } });
    },
    // Relies on the loaded choices in the same way, since a new mapping is built from them.
    create() {
      return dashboard.loadComponent("mapping-create", { mapping: newMapping(this.choices.value!) });
    },
  });

/** Searches the mappings that set which group of staff answers messages on which subjects. */
export default screen(
  mappingBase,
  ({ criteria, mappings, choices, open, create }) => (
    <SearchPage
      label={nls.fieldname.mappingDetails}
      criteria={criteria}
      results={mappings}
      atLeastOne={nls.info.inputRequired}
      onCreate={choices.value && create}
      onOpen={choices.value && open}
      columns={[
        { key: "mappingCode", label: nls.fieldname.mappingCode },
        { key: "mappingDescription", label: nls.fieldname.searchDesc },
        { key: "groupId", label: nls.fieldname.groupCode, options: labelsFrom({ value: choices.value?.allGroups, busy: choices.busy }) },
      ]}
    >
      <TextField label={nls.fieldname.mappingCode} {...field(criteria, "mappingCode")} />
      <TextField label={nls.fieldname.searchDesc} {...field(criteria, "mappingDescription")} />
      <SelectField
        label={nls.fieldname.groupCode}
        placeholder={nls.fieldname.select}
        options={optionsFrom(choices, (all) => all.allGroups)}
        {...field(criteria, "groupId")}
      />
    </SearchPage>
  ),
  { heading: nls.pageTitle.userGroupSubjectMap },
);
