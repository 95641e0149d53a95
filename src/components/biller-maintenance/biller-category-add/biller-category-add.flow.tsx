/*
 * Lets the user enter several biller categories, each with a name and an icon, and sends them
 * together. The form changes a list of drafts, and the same list supplies the rows of the review
 * and the argument of addCategories. The parts of its outcome then decide how the success message
 * is worded.
 */
import { Help } from "@/framework/elements/api/display/help";
import { field } from "@/framework/elements/api/fields/field";
import { FileInput } from "@/framework/elements/api/fields/file-input";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls } from "../biller-category-maintenance.texts";
import { addCategories, type Draft } from "../categories";
import { images } from "../images";
import { nls as categories } from "../manage-category.texts";

const { labels, messages } = categories;

interface Request {
  drafts: readonly Draft[];
}

/** Adds one or several categories at once. */
export default flow({
  transactionName: nls.addnew,
  // Creates a new array on each call, so that separate runs of the flow don't share their drafts.
  initialValues: () => ({ drafts: [] as Draft[] }),
  request: ({ drafts }): Request => ({ drafts }),
  // Each draft gives two rows, so three categories give six. The icon is a list of files, of which
  // the first one's name is displayed.
  rows: ({ drafts }) =>
    drafts.flatMap(({ name, icon: [file] }) => [
      { label: labels.categoryName, value: name },
      { label: labels.categoryIcon, value: file?.name },
    ]),
  send: ({ drafts }) => addCategories(drafts),
  // Counts the parts that got an answer, not the drafts that were entered. If only one of three
  // has an answer, the message for a single category appears.
  confirmation: ({ parts }) => ({
    successMessage: parts.filter(({ answer }) => answer).length > 1 ? nls.multiplebillercategorymsg : nls.singlebillercategorymsg,
  }),
  // Names have to differ from each other within the list. They may contain unaccented letters,
  // digits, spaces and the characters & , / - and the double quote.
  fields: (entered) => (
    <Help topic="biller-category-add">
      <FormSection>
        <RowsField<Draft>
          label={nls.billerCategory}
          min={1}
          newRow={() => ({ name: "", icon: [] })}
          summary={({ name }) => name}
          unique={({ name }) => name}
          {...field(entered, "drafts")}
        >
          {(draft) => (
            <>
              <TextField
                label={labels.categoryName}
                required
                maxLength={40}
                rule={(name) => !/^[A-Za-z0-9&,/\-" ]+$/.test(name) && messages.invalidCategory}
                {...field(draft, "name")}
              />
              <FileInput label={labels.categoryIcon} required={messages.noFileFoundErrorMessage} {...images} {...field(draft, "icon")} />
            </>
          )}
        </RowsField>
      </FormSection>
    </Help>
  ),
});
