/*
 * Renders the category and subcategory fields shared by the forms for moving and splitting a
 * payment. It has no state of its own: both fields write straight into the choice object passed
 * in, which must be observable for the second field to follow the first.
 */
import { observer } from "mobx-react-lite";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import type { SpendCategory } from "@/records/personal-finance";
import { nls } from "./texts";

const texts = nls.recategorize;

export interface Choice {
  categoryId: string;
  subcategoryId: string;
}

const optionOf = ({ categoryId, name }: { categoryId: string; name: string }) => ({ value: categoryId, label: name });

/** The choice of a category and, if it has any, a subcategory. */
export const CategoryChoice = observer(({ choice, categories }: { choice: Choice; categories: readonly SpendCategory[] }) => {
  // Empty until a known category is chosen, which hides the second field.
  const subs = categories.find(({ categoryId }) => categoryId === choice.categoryId)?.subCategoryList ?? [];
  return (
    <>
      <SelectField
        label={texts.category}
        required
        options={categories.map(optionOf)}
        {...field(choice, "categoryId", () => {
          // The old subcategory belongs to the previous category, so it mustn't survive the
          // switch.
          choice.subcategoryId = "";
        })}
      />
      {subs.length > 0 && <SelectField label={texts.subCategory} options={subs.map(optionOf)} {...field(choice, "subcategoryId")} />}
    </>
  );
});
