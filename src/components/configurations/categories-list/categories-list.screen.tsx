/*
 * Lists the categories of one configuration type and opens the editor that fits the type. The view
 * model keeps two lists: `all`, read for the type, and `filtered`, which takes its place while it
 * isn't null. The choices of the filter are built from `all`, so they stay complete while the
 * table is filtered.
 */
import { reading } from "@/base-models/calls/reading";
import { fetchOnlyList } from "@/base-models/service-base";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls } from "../configurations.texts";
import { FilteredTable } from "../filtered-table";

interface Category {
  categoryId: string;
}

const fetchCategoriesList = (type: string): Promise<Category[]> => fetchOnlyList({ url: "configurations/{type}" }, { type });
const fetchFilterCategoriesList = (categoryType: string, categoryId: string): Promise<Category[]> =>
  fetchOnlyList({ url: "configurations/{categoryType}", query: { categoryId } }, { categoryType });

/** The editor for each type. */
const editors = {
  BASE: "base-configurations",
  VARIABLE: "variable-configurations",
  ERROR: "error-messages",
  INFORMATIONMESSAGES: "information-messages",
  WEBSERVICES: "web-services",
  DMS: "monitoring-service",
  INDIRECTION: "base-configurations",
} as const;

/**
 * A category that has no text of its own is shown by its ID.
 */
const nameOf = ({ categoryId }: Category) => (nls.categories as Record<string, string>)[categoryId] ?? categoryId;

/**
 * The type comes from the screen's parameters. It decides on the requests, the heading, the editor
 * and the button for REST services.
 */
const categoriesList = ({ params: { categoryType: type } }: ComponentParams<{ categoryType: keyof typeof nls.types }>) =>
  viewModel({
    type,
    categoryId: "",
    all: reading(() => fetchCategoriesList(type)),
    filtered: null as readonly Category[] | null,

    // The rows are replaced once the answer has arrived. If the request fails, the assignment
    // isn't reached and the previous rows stay.
    async filter() {
      this.filtered = await fetchFilterCategoriesList(type, this.categoryId);
    },
    // Null brings back `all` without another request. An empty array wouldn't do so, as `??`
    // passes over null and undefined only; a filter that finds nothing thus shows an empty table.
    reset() {
      this.categoryId = "";
      this.filtered = null;
    },
  });

/** The categories of one type. REST services have no categories, so a button next to the web services leads to them. */
export default screen(
  categoriesList,
  (vm, dashboard) => (
    <>
      <FilteredTable
        label={nls.subCategory}
        rows={vm.filtered ?? vm.all}
        onFilter={vm.filter}
        onReset={vm.reset}
        onOpen={({ categoryId }) => dashboard.loadComponent(editors[vm.type], { categoryId })}
        columns={[{ key: "categoryId", label: nls.subCategory, value: nameOf }]}
      >
        <SelectField
          label={nls.category}
          required={nls.selectCategory}
          options={optionsFrom(vm.all, (all) => all.map((category) => ({ value: category.categoryId, label: nameOf(category) })))}
          {...field(vm, "categoryId")}
        />
      </FilteredTable>
      {vm.type === "WEBSERVICES" && (
        <ScreenButton variant="default" mt="md" to="rest-services" params={{ categoryId: "" }}>
          {nls.restServices}
        </ScreenButton>
      )}
    </>
  ),
  { heading: ({ type }) => type, reads: "all" },
);
