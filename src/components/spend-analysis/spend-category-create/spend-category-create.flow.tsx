import { bidi } from "@/base-models/formatters";
import { CategoryName } from "@/components/personal-finance-management/category-fields";
import { nls } from "@/components/personal-finance-management/spend-category.texts";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import { type BankCategory, fetchBankCategory, oneCategory, saveCategory } from "../categories";
import { nls as landing } from "../spend-category-landing/texts";

const texts = nls.spendCategory;

/** A category for customers' spending, with its subcategories. */
export default maintenance({
  headings: { CREATE: texts.header, EDIT: texts.header, VIEW: landing.category },
  banner: texts.review,
  read: ({ categoryId }: { categoryId?: string }) => categoryId && (() => fetchBankCategory(categoryId)),
  initialValues: (): BankCategory => ({ code: "", name: "", subCategoryList: [] }),
  isNew: ({ categoryId }) => !categoryId,
  rows: ({ code, name }) => [
    { label: texts.code, value: code },
    { label: texts.name, value: name },
  ],
  details: ({ subCategoryList }) => (
    <Table
      label={landing.subs}
      rows={subCategoryList ?? []}
      columns={[
        { key: "name", label: landing.subName },
        { key: "code", label: landing.subCode },
      ]}
    />
  ),
  endpoint: ({ categoryId }) => [oneCategory, { categoryId }],
  fields: (category) => (
    <>
      <FormSection>
        <CategoryName label={texts.code} {...field(category, "code")} />
        <CategoryName {...field(category, "name")} />
        <RowsField
          label={texts.addSubs}
          add={texts.addSub}
          newRow={() => ({ code: "", name: "" })}
          summary={({ code, name }) => bidi`${name} (${code})`}
          unique={({ name }) => name.toLowerCase()}
          duplicate={texts.sameName}
          {...field(category, "subCategoryList")}
        >
          {(sub) => (
            <>
              <CategoryName label={texts.subCode} {...field(sub, "code")} />
              <CategoryName label={texts.subName} {...field(sub, "name")} />
            </>
          )}
        </RowsField>
      </FormSection>
    </>
  ),
  send: saveCategory,
});
