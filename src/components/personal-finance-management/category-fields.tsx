/*
 * Provides the input for a category's name and, built on it, the editable list of subcategories.
 * Both write straight into the record bound to them, and the name rule applies to main categories
 * and subcategories alike.
 */
import { observer } from "mobx-react-lite";
import { field } from "@/framework/elements/api/fields/field";
import type { BindingProps } from "@/framework/elements/api/fields/field-state";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import type { SubEntry } from "./categories";
import { nls } from "./spend-category.texts";

const texts = nls.spendCategory;

/**
 * Allows 1 to 40 characters after trimming. Marks and joining characters are included because
 * scripts such as Devanagari need them within words.
 */
const isCategoryName = (text: string) => /^[\p{L}\p{M}\p{Join_C}\p{N} .,:;&'’()/_+-]{1,40}$/u.test(text.trim());

interface NameProps extends BindingProps<string> {
  label?: string;
  optional?: boolean;
}

/** The name or the code of a category or subcategory. */
export const CategoryName = ({ label = texts.name, optional, ...name }: NameProps) => (
  <TextField
    {...name}
    label={label}
    required={!optional && texts.errorMessage}
    maxLength={40}
    rule={(text) => !isCategoryName(text) && texts.errorMessage}
  />
);

/** The subcategories of a customer's category. */
export const SubCategories = observer((subs: BindingProps<SubEntry[]>) => (
  <RowsField<SubEntry>
    {...subs}
    label={texts.addSubs}
    add={texts.addSub}
    newRow={() => ({ name: "" })}
    summary={({ name }) => name}
    unique={({ name }) => name.toLowerCase()}
    duplicate={texts.sameName}
  >
    {(sub) => <CategoryName label={texts.subName} {...field(sub, "name")} />}
  </RowsField>
));
