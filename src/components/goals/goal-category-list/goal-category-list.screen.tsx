/*
 * Builds a search page for goal categories from a declarative definition. The criteria start
 * empty, are bound to two text fields and go to fetchCategoryList, whose rows fill the columns.
 * Opening a row leads to goal-category-view, and new entries are made in goal-category-create.
 */
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { searchScreen } from "@/framework/elements/api/forms/search-screen";
import { fetchCategoryList } from "../goal-categories";
import { nls } from "./texts";

/** The categories that customers can choose for their goals. */
export default searchScreen({
  heading: nls.header,
  initialValues: () => ({ categoryCode: "", categoryName: "" }),
  search: fetchCategoryList,
  // The names given to field must match the keys of initialValues.
  fields: (criteria) => (
    <>
      <TextField label={nls.code} {...field(criteria, "categoryCode")} />
      <TextField label={nls.name} {...field(criteria, "categoryName")} />
    </>
  ),
  label: nls.list,
  columns: [
    { key: "categoryCode", label: nls.code },
    { key: "categoryName", label: nls.name },
    { key: "productId", label: nls.productCode },
    { key: "productType", label: nls.productType },
    { key: "productName", label: nls.product },
    { key: "categoryId", label: nls.categoryId },
    { key: "contentId", label: nls.contentId, value: ({ contentId }) => contentId?.value },
    { key: "status", label: nls.status, options: optionsOf(nls.statuses) },
  ],
  // Just the ID is passed on, not the row's other data.
  onOpen: ({ categoryId }, dashboard) => {
    dashboard.loadComponent("goal-category-view", { categoryId });
  },
  creates: "goal-category-create",
});
