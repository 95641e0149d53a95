/*
 * Shows a modal form that adds a spend category or edits an existing one, depending on whether a
 * category is passed in. Entries go into a local observable copy. Saving builds the record with
 * categoryOf, checks an existing one for changes made elsewhere, writes it, and then tells the
 * parent through onSaved.
 */
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { checkConflict } from "@/base-models/service/changes";
import { Modal } from "@/framework/elements/api/display/modal";
import { field } from "@/framework/elements/api/fields/field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import type { SpendCategory } from "@/records/personal-finance";
import { nls as generic } from "@/resources/nls/generic";
import { addCategory, categoryOf, editCategory, fetchOwnCategory, type SubEntry } from "../categories";
import { CategoryName, SubCategories } from "../category-fields";
import { nls } from "./texts";

interface Props {
  /** Missing for a new category. */
  category?: SpendCategory;
  onSaved: () => unknown;
  /** Called if the category was changed in another window in the meantime. */
  onOvertaken: () => unknown;
  onClose: () => void;
}

/** The form for a new category of the customer's own, or for changing one. */
export const CategoryForm = observer(({ category, onSaved, onOvertaken, onClose }: Props) => {
  // Only the first render reads the category. Its subcategories are copied into new objects, so
  // typing and then cancelling leaves the record in the list as it was.
  const [entered] = useState(() =>
    observable({
      name: category?.name ?? "",
      subs: (category?.subCategoryList ?? []).map(({ name, categoryId }): SubEntry => ({ name, categoryId })),
    }),
  );
  const save = async () => {
    const subs = entered.subs.map((sub) => ({ ...sub, name: sub.name.trim() }));
    const sent = categoryOf(entered.name.trim(), subs, category);
    // This has to come before the write, or the form would overwrite a change made elsewhere since
    // the list was read.
    if (category) await checkConflict({ record: category, read: () => fetchOwnCategory(category) }, undefined, onOvertaken);
    await (category ? editCategory(sent, category.categoryId) : addCategory(sent));
    await onSaved();
  };
  return (
    <Modal title={category ? nls.edit : nls.add} onClose={onClose}>
      <FormPage submit={generic.common.save} onSubmit={save} onCancel={onClose}>
        <CategoryName {...field(entered, "name")} />
        <SubCategories {...field(entered, "subs")} />
      </FormPage>
    </Modal>
  );
});
