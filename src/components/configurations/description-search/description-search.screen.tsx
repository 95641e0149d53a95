/*
 * Lists properties across categories and lets the user edit them, narrowed by a search text or by
 * one category. The shared property editor does the listing and saving, driven by `rules`, which
 * replace the requests that would otherwise be tied to one category. The view model adds the
 * choice of a category, and keeps it from being shown together with a search text.
 */
import { reading } from "@/base-models/calls/reading";
import { baseService } from "@/base-models/service-base";
import { yesNoOptions } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { baseProperties } from "../base-configurations/base-configurations.screen";
import { type Found, listed, type Property, pick } from "../model";
import { nls as common } from "../properties.texts";
import { ChangeOutcome, type EditorRules, PropertyList, propertyEditor } from "../property-editor";
import { nls } from "./texts";

/**
 * An empty text leaves out the query altogether instead of sending an empty `searchText`.
 */
const search = (text: string): Promise<Found> =>
  text
    ? baseService.fetch({ url: "configurations/base/properties", query: { searchText: text }, optional: true })
    : baseService.fetch({ url: "configurations/base/properties", optional: true });

/**
 * The spread must come first in `service`, so that the three requests below it replace those of
 * `baseProperties`, while the others stay as they are.
 */
const rules: EditorRules = {
  service: {
    ...baseProperties,
    list: () => search(""),
    // The category is ignored, because a search covers all of them.
    filter: (_, text) => search(text),
    // Sends an update in every case, with the category both in the address and in the body. If the
    // row has no description, its category ID is sent instead: for category "X", a property
    // without `editable` and description is sent with "" and "X".
    save: (categoryId, property) =>
      baseService.update(
        {
          url: "configurations/base/{categoryId}/properties",
          body: {
            categoryId,
            configRequestList: [
              {
                ...pick(property, ["propertyId", "propertyValue", "editable"]),
                categoryDescription: property.categoryDescription ?? categoryId,
              },
            ],
          },
        },
        { categoryId },
      ),
  },
  heading: nls.header,
  fixedList: true,
  // Rows can come from different categories, so each one names its own. There is no opened
  // category to fall back on.
  categoryOf: ({ categoryId = "" }) => categoryId,
  columns: [
    { key: "propertyId", label: common.propIdLabel },
    { key: "propertyValue", label: common.propValueLabel },
    { key: "categoryDescription", label: nls.categoryDescription, value: (row) => row.categoryDescription ?? row.categoryId },
    { key: "editable", label: nls.editableLabel, options: yesNoOptions },
  ],
  fields: [
    { name: "categoryId", label: nls.categoryId, key: true },
    { name: "propertyId", label: common.propIdLabel, key: true },
    { name: "propertyValue", label: common.propValueLabel },
  ],
};

/** Returns one option for each category, in the order in which they first appear. */
const categoriesOf = (rows: readonly Property[]) =>
  [...new Map(rows.map((row) => [row.categoryId ?? "", row.categoryDescription ?? row.categoryId ?? ""]))].map(([value, label]) => ({
    value,
    label,
  }));

/** Finds properties of all categories by their ID or description, or shows all of one category. */
const descriptionSearch = (component: ComponentParams) => {
  // The editor gets an empty category, as this screen is not opened for a particular one.
  const editor = propertyEditor(rules)({ ...component, params: { categoryId: "" } });
  return viewModel({
    editor,
    category: "",
    categories: reading(async () => categoriesOf(listed(await search("")).rows)),

    // The options come from a separate, unfiltered request, so narrowing the rows doesn't shorten
    // the list of categories.
    opened() {
      editor.opened();
      this.categories.readOnce();
    },
    // Clears the search text, then lists the chosen category. If the rows aren't shown, the choice
    // is taken back, but only if it is still the current one: when the user has gone from "A" to
    // "B" in the meantime, a late failure of "A" must not clear "B".
    async choose(category: string) {
      if (!category) return;
      editor.text = "";
      const isShown = await editor.show(() => baseProperties.list(category));
      if (!isShown && this.category === category) this.leaveCategory();
    },
    // Resets only the selection and leaves the rows alone. The list also gets this as `onOther`,
    // since the category is kept outside the editor.
    leaveCategory() {
      this.category = "";
    },
  });
};

export default screen(descriptionSearch, (vm) => (
  <>
    <PropertyList rules={rules} vm={vm.editor} onOther={vm.leaveCategory}>
      <TextField label={nls.searchByDescription} {...field(vm.editor, "text")} />
      <SelectField label={nls.category} options={vm.categories} {...field(vm, "category", vm.choose)} />
    </PropertyList>
    <ChangeOutcome vm={vm.editor} />
  </>
));
