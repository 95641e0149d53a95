import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { searchScreen } from "@/framework/elements/api/forms/search-screen";
import { fetchSpendCategories } from "@/records/personal-finance";
import { nls } from "./texts";

/** Searches the categories into which the bank sorts customers' spending. */
export default searchScreen({
  heading: nls.header,
  initialValues: () => ({ categoryName: "", categoryCode: "" }),
  search: fetchSpendCategories,
  fields: (criteria) => (
    <>
      <TextField label={nls.name} placeholder={nls.enterName} {...field(criteria, "categoryName")} />
      <TextField label={nls.code} placeholder={nls.enterCode} {...field(criteria, "categoryCode")} />
    </>
  ),
  label: nls.list,
  columns: [
    { key: "code", label: nls.columns.code },
    { key: "name", label: nls.columns.name },
  ],
  onOpen: ({ categoryId }, dashboard) => {
    dashboard.loadComponent("spend-category-edit", { categoryId });
  },
  creates: "spend-category-create",
});
