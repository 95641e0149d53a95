/*
 * Moves a transaction, or one part of a split one, to a category that the customer picks or newly
 * names here. For a new name, saving first adds the category, then calls the parent's
 * onNewCategory, looks up the assigned IDs, and only then sends the move. Both ways end in the
 * same request and in onDone.
 */
import { Anchor } from "@mantine/core";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { bidi, joinTexts } from "@/base-models/formatters";
import { Modal } from "@/framework/elements/api/display/modal";
import { Rows } from "@/framework/elements/api/display/rows";
import { valueAsText } from "@/framework/elements/api/display/value";
import { field } from "@/framework/elements/api/fields/field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import type { SpendCategory } from "@/records/personal-finance";
import { nls as generic } from "@/resources/nls/generic";
import { addCategory, categoryOf, fetchOwnCategories } from "../categories";
import { CategoryName } from "../category-fields";
import { nls as names } from "../spend-category.texts";
import { recategorise } from "../spends";
import { CategoryChoice } from "./category-choice";
import type { SpendRow } from "./filter";
import { nls } from "./texts";

const texts = nls.recategorize;

interface Props {
  row: SpendRow;
  categories: readonly SpendCategory[];
  /** Called after the customer has added a category. */
  onNewCategory: () => Promise<unknown>;
  onDone: () => unknown;
  onClose: () => void;
}

/** Moves a transaction, or a part of it, to another category. This can be a new one of the customer's own. */
export const Recategorise = observer(({ row: { spend, part }, categories, onNewCategory, onDone, onClose }: Props) => {
  // Starts with nothing chosen rather than with the present category, which is only displayed.
  // Both ways of entering share this state, so switching between them loses nothing.
  const [entered] = useState(() => observable({ choice: { categoryId: "", subcategoryId: "" }, isNew: false, name: "", subName: "" }));
  const { choice } = entered;
  // A part carries its own category and subcategory, which count instead of those of the whole
  // transaction.
  const held = part ?? spend;
  const category = categories.find(({ categoryId }) => categoryId === held.categoryId);
  const sub = category?.subCategoryList?.find(({ categoryId }) => categoryId === held.subcategoryId);
  const present = joinTexts([category?.name ?? nls.uncategorized, sub?.name]);
  const save = async () => {
    if (entered.isNew) {
      const subs = entered.subName.trim() ? [{ name: entered.subName.trim() }] : [];
      // The code made from the name is what identifies the new category below; Travel, for
      // example, becomes Travel_U.
      const sent = categoryOf(entered.name.trim(), subs);
      await addCategory(sent);
      // The category exists from now on. If the rest fails, another attempt uses it instead of adding it again.
      entered.isNew = false;
      // Gives the parent the chance to renew categories, which the choice shown after a failure
      // needs to offer the new one.
      await onNewCategory();
      // Reads the categories anew, because the prop in this closure is still the list from before
      // the addition.
      const added = (await fetchOwnCategories()).find(({ code }) => code === sent.code);
      // Only one subcategory can be entered along with a new category, so the first one is the one
      // meant.
      Object.assign(choice, { categoryId: added?.categoryId, subcategoryId: added?.subCategoryList?.[0]?.categoryId ?? "" });
    }
    // For a whole transaction splitId is null, and an empty subcategory is sent as null as well.
    await recategorise({
      transactionReferenceId: spend.transactionReferenceId,
      subSequenceId: spend.subSequenceId,
      splitId: part?.splitId ?? null,
      categoryId: choice.categoryId,
      subCategoryId: choice.subcategoryId || null,
    });
    await onDone();
  };
  return (
    <Modal title={texts.title} onClose={onClose}>
      <p>{bidi`${spend.transactionDescription} – ${valueAsText((part ?? spend).transactionAmount)}`}</p>
      <Rows rows={[{ label: texts.present, value: present }]} />
      <FormPage submit={generic.common.save} onSubmit={save} onCancel={onClose}>
        {entered.isNew ? (
          <>
            <CategoryName {...field(entered, "name")} />
            <CategoryName label={names.spendCategory.subName} optional {...field(entered, "subName")} />
          </>
        ) : (
          <CategoryChoice choice={choice} categories={categories} />
        )}
        <Anchor
          component="button"
          type="button"
          onClick={() => {
            entered.isNew = !entered.isNew;
          }}
        >
          {entered.isNew ? texts.cancelcategoryaddmsg : texts.add}
        </Anchor>
      </FormPage>
    </Modal>
  );
});
