/*
 * Lists the customer's own spend categories in a table and opens the form for adding or editing
 * one. The state is the reading of the list plus the open field, whose value decides whether the
 * form is shown and for which category. After a save, or when the form finds that the record was
 * changed elsewhere, the form closes and the list is read again.
 */
import { Button, Text } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { screen, viewModel } from "@/framework/screen";
import type { SpendCategory } from "@/records/personal-finance";
import { nls as generic } from "@/resources/nls/generic";
import { fetchOwnCategories } from "../categories";
import { MovedByHand } from "../moved-by-hand";
import { CategoryForm } from "./category-form";
import { nls } from "./texts";

/** The customer's own categories, which exist in addition to the bank's. */
export default screen(
  () =>
    viewModel({
      categories: reading(fetchOwnCategories),
      /** The category that the form edits, or an empty record for a new one. Null if the form is closed. */
      open: null as { category?: SpendCategory } | null,
      // Null unmounts the form and so discards its unsaved entries.
      close() {
        this.open = null;
      },
      // Also runs on its own when the form was overtaken, as there is no success to report then.
      async showAnew() {
        this.close();
        await this.categories.read();
      },
      async saved() {
        // Has to be worked out before showAnew, which closes the form and so loses whether a
        // category was being edited.
        const action = this.open?.category ? nls.actions.updated : nls.actions.added;
        showMessages(null, [format(nls.success, { action })], "SUCCESS");
        await this.showAnew();
      },
    }),
  (vm) => (
    <PageSection heading={nls.categories} caption={nls.subtitle} aside={<Button onClick={() => (vm.open = {})}>{nls.add}</Button>}>
      <Table
        label={nls.categories}
        rows={vm.categories}
        empty={nls.none}
        columns={[
          { key: "name", label: nls.category },
          { key: "subs", label: nls.subCategory, value: ({ subCategoryList }) => subCategoryList?.map(({ name }) => name) },
        ]}
        actions={(category) => [{ label: generic.common.edit, onClick: () => (vm.open = { category }) }]}
      />
      <Text size="sm" mt="md">
        <MovedByHand />
      </Text>
      {vm.open && <CategoryForm category={vm.open.category} onSaved={vm.saved} onOvertaken={vm.showAnew} onClose={vm.close} />}
    </PageSection>
  ),
  { heading: nls.title, reads: "categories" },
);
