/*
 * Describes to `maintenance` how staff create, view and edit a goal category. An existing category
 * is read into the editable shape, changed by the fields, and turned by sentOf into the request
 * that the review displays and saveCategory sends. A new picture stays a local file until then and
 * is uploaded just before the category is saved. Whether there's a category id separates editing
 * from creating throughout.
 */
import { getDate } from "@/base-models/dates";
import { bidi } from "@/base-models/formatters";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { valueAsText } from "@/framework/elements/api/display/value";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import { type KeptCategory, readCategory, saveCategory, sentOf } from "../goal-categories";
import { nls } from "../goal-category.texts";
import { ImageUpload } from "../image-upload";
import { oneCategory } from "../model";
import { ProductView } from "../product-view";
import { CategoryPicture } from "./category-picture";
import { ProductChoice } from "./product-choice";

const texts = nls.goal;

/** A category that customers can choose for their goals, with the product for these. */
export default maintenance({
  headings: { CREATE: texts.category.createTitle, EDIT: texts.category.viewTitle, VIEW: texts.header },
  // Without an id there's nothing to read, and the result isn't a function. With one, the request
  // is wrapped in a function and doesn't start here.
  read: ({ categoryId }: { categoryId?: string }) => categoryId && (() => readCategory(categoryId)),
  // Builds a new object on each call, so two forms never share the list of subcategories. The id
  // is left out, which later makes saveCategory add a category instead of updating one.
  initialValues: (): KeptCategory => ({
    categoryCode: "",
    categoryName: "",
    expiryDate: "",
    productId: "",
    contentId: null,
    subCategories: [],
    picture: null,
  }),
  isNew: ({ categoryId }) => !categoryId,
  request: sentOf,
  rows: ({ categoryCode, categoryName, expiryDate }) => [
    { label: texts.code, value: categoryCode },
    { label: texts.name, value: categoryName },
    { label: texts.expiryDate, value: expiryDate },
  ],
  // Receives the category as sentOf shapes it, where an empty list of subcategories is null. The
  // table therefore falls back to an empty list. The picture needs both members, as contentId
  // still names the old one while `picture` holds its replacement.
  details: ({ productId, picture, contentId, subCategories }) => (
    <>
      <PageSection heading={texts.product}>
        <ProductView productId={productId} />
      </PageSection>
      <PageSection heading={texts.picture}>
        <CategoryPicture picture={picture} contentId={contentId} />
      </PageSection>
      <PageSection heading={texts.subCategories}>
        <Table
          label={texts.subCategories}
          rows={subCategories ?? []}
          columns={[
            { key: "categoryName", label: texts.name },
            { key: "categoryCode", label: texts.code },
            { key: "expiryDate", label: texts.expiryDate },
          ]}
        />
      </PageSection>
    </>
  ),
  // The same resource and id that saveCategory uses for an update.
  endpoint: ({ categoryId }) => [oneCategory, { categoryId }],
  fields: (category) => {
    // An existing category may have expired, and can still be renamed.
    const earliest = category.categoryId ? undefined : getDate();
    // The product's details appear once a product is chosen. A new subcategory starts with the
    // expiry date that the category has at that moment, and later changes of the category's date
    // don't reach it. Codes have to differ among the subcategories, but the category's own code
    // isn't part of that comparison.
    return (
      <FormSection>
        <TextField label={texts.code} required maxLength={20} validator="ALPHANUMERIC" {...field(category, "categoryCode")} />
        <TextField label={texts.name} required maxLength={40} {...field(category, "categoryName")} />
        <DateField label={texts.expiryDate} required min={earliest} {...field(category, "expiryDate")} />
        <ProductChoice {...field(category, "productId")} />
        {category.productId && <ProductView productId={category.productId} />}
        <ImageUpload
          label={texts.picture}
          required={nls.common.uploadImage}
          kept={category.contentId?.value}
          {...field(category, "picture")}
        />
        <RowsField
          label={texts.subCategories}
          add={texts.addSub}
          newRow={() => ({ categoryCode: "", categoryName: "", expiryDate: category.expiryDate })}
          summary={({ categoryName, categoryCode, expiryDate }) => bidi`${categoryName} (${categoryCode}), ${valueAsText(expiryDate)}`}
          unique={({ categoryCode }) => categoryCode}
          duplicate={texts.sameCode}
          {...field(category, "subCategories")}
        >
          {(sub) => (
            <>
              <TextField label={texts.name} required maxLength={40} {...field(sub, "categoryName")} />
              <TextField label={texts.code} required maxLength={20} validator="ALPHANUMERIC" {...field(sub, "categoryCode")} />
              <DateField label={texts.expiryDate} required min={earliest} {...field(sub, "expiryDate")} />
            </>
          )}
        </RowsField>
      </FormSection>
    );
  },
  send: saveCategory,
});
