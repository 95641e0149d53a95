/*
 * Shows the types of configuration in a table and leads from a type to its categories. Opening,
 * filtering and resetting all go through `filter`, which reads the list again into `found`, so the
 * table has a single source of rows.
 */
import { reading } from "@/base-models/calls/reading";
import { fetchOnlyList } from "@/base-models/service-base";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { screen, viewModel } from "@/framework/screen";
import { nls } from "../configurations.texts";
import { FilteredTable } from "../filtered-table";

/**
 * Types are limited to those that have a text, which lets the description column look them up
 * directly.
 */
type Type = keyof typeof nls.types;

/** Reads the types of configuration, or only those that contain a category. */
const fetchTypes = (categoryId: string): Promise<{ categoryType: Type }[]> =>
  fetchOnlyList({ url: "configurations", query: { categoryId: categoryId || undefined } });

const categories = () =>
  viewModel({
    categoryId: "",
    found: reading(fetchTypes),

    // The reading needs a category as its argument, so the first one is started here.
    opened() {
      this.filter();
    },
    // Surrounding spaces are ignored. An entry of spaces alone counts as no filter, and
    // `categoryId` is then undefined in the query.
    filter() {
      return this.found.read(this.categoryId.trim());
    },
    // The entry has to be cleared first, since `filter` reads it.
    reset() {
      this.categoryId = "";
      return this.filter();
    },
  });

/** The types of configuration, which can be filtered by a category. */
export default screen(
  categories,
  (vm, dashboard) => (
    <>
      <FilteredTable
        label={nls.type}
        rows={vm.found}
        onFilter={vm.filter}
        onReset={vm.reset}
        onOpen={({ categoryType }) => dashboard.loadComponent("categories-list", { categoryType })}
        columns={[
          { key: "categoryType", label: nls.type },
          { key: "description", label: nls.description, value: ({ categoryType }) => nls.types[categoryType] },
        ]}
      >
        <TextField label={nls.category} {...field(vm, "categoryId")} />
      </FilteredTable>
      <ScreenButton variant="default" mt="md" to="configuration-details">
        {nls.details}
      </ScreenButton>
    </>
  ),
  { heading: nls.header },
);
