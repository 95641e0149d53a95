/*
 * Draws the form for one category, new or existing. Both fields are bound to the draft itself, so
 * the form keeps no state of its own and leaves saving and cancelling to its callbacks. If the
 * draft has a category, changes to it that await approval are looked up as well. An icon is
 * required unless that category already has a logo.
 */
import { Avatar } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { field } from "@/framework/elements/api/fields/field";
import { FileInput } from "@/framework/elements/api/fields/file-input";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { PendingApproval } from "@/framework/elements/api/forms/pending-approval";
import { nls as generic } from "@/resources/nls/generic";
import { type Draft, oneCategory } from "../categories";
import { images } from "../images";
import { nls } from "../manage-category.texts";
import { iconOf } from "./icon";

const { labels, messages } = nls;

interface Props {
  draft: Draft;
  /**
   * Takes no entries, since they're already in the draft when it's called.
   */
  onSave: () => Promise<unknown>;
  onCancel: () => void;
}

/** The name and the icon of a category. An existing one keeps its icon unless another is chosen. */
export const CategoryForm = observer(({ draft, onSave, onCancel }: Props) => (
  <FormPage submit={generic.common.save} onSubmit={onSave} onCancel={onCancel}>
    <FormSection>
      {draft.category && <PendingApproval endpoint={[oneCategory, { id: draft.category.id }]} />}
      <TextField
        label={labels.categoryName}
        placeholder={labels.enterName}
        required
        autoFocus
        maxLength={40}
        rule={(name) => !/^[A-Za-z0-9&,/\-" ]+$/.test(name) && messages.invalidCategory}
        {...field(draft, "name")}
      />
      <FileInput
        label={labels.categoryIcon}
        required={!draft.category?.logo && messages.noFileFoundErrorMessage}
        help={draft.category?.logo && <Avatar src={iconOf(draft.category)} size="sm" component="span" />}
        {...images}
        {...field(draft, "icon")}
      />
    </FormSection>
  </FormPage>
));
