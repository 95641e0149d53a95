/*
 * Lists the biller categories and, in the details of each, the billers that belong to it.
 * Categories and billers can be deleted from their rows, and a biller can be put into a category
 * through MapBiller. The view model holds the list and the category being mapped; setting that
 * category opens MapBiller, and clearing it closes it again.
 */
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { useDashboard } from "@/framework/component";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { Help } from "@/framework/elements/api/display/help";
import { Table } from "@/framework/elements/api/display/table";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { screen, viewModel } from "@/framework/screen";
import { type BillerCategory, fetchBillerCategories, fetchBillers } from "@/records/billers";
import { nls } from "../biller-category-maintenance.texts";
import { nls as onboarding } from "../biller-onboarding.texts";
import { deleteCategory } from "../categories";
import { nls as categories } from "../manage-category.texts";
import { deleteBiller } from "../model";
import { MapBiller } from "./map-biller";

const landing = () =>
  viewModel({
    categories: reading(fetchBillerCategories),
    /** The category that a biller is to be put into. */
    mapped: null as BillerCategory | null,
    // The screen takes this method and close out of the model and calls them on their own, so they
    // rely on viewModel to keep `this` bound.
    map(category: BillerCategory) {
      this.mapped = category;
    },
    // MapBiller is rendered only while a category is set, so null removes it.
    close() {
      this.mapped = null;
    },
  });

/**
 * Every instance reads the billers of its own category, separately from the list of categories.
 * Opening a biller leads to biller-create with its ID.
 */
const Billers = ({ category }: { category: BillerCategory }) => {
  const dashboard = useDashboard();
  const billers = useReading(() => fetchBillers({ categoryId: category.id }));
  return (
    <Table
      label={nls.mappedBillers}
      rows={billers}
      onOpen={({ id }) => dashboard.loadComponent("biller-create", { billerId: id })}
      columns={[
        { key: "name", label: nls.billerName },
        { key: "id", label: nls.billerCode },
      ]}
      actions={({ id, name }) => [
        {
          label: onboarding.heading.transactionDeleteName,
          final: true,
          question: format(nls.deleteBiller, { billerId: name }),
          transactionName: onboarding.heading.transactionDeleteName,
          messages: { AUTO_AUTH: onboarding.messages.deleted },
          // The deletion goes by the ID, while the question shows the name, even though its
          // placeholder is called billerId.
          onClick: () => deleteBiller(id),
        },
      ]}
    />
  );
};

/** The categories of billers, with the billers in each of them. */
export default screen(
  landing,
  ({ categories: known, mapped, map, close }) => (
    <Help topic="biller-category-landing">
      <Table
        label={nls.categorytitle}
        rows={known}
        empty={nls.noCategoriesmsg}
        columns={[
          { key: "name", label: nls.billerCategory },
          { key: "billerCount", label: nls.billerCount },
        ]}
        details={(category) => <Billers category={category} />}
        actions={(category) => [
          { label: nls.mapBiller, onClick: () => map(category) },
          category.billerCount
            ? { label: nls.title, onClick: () => showMessages(null, [categories.labels.noCategoryMappedError]) }
            : {
                label: nls.title,
                final: true,
                question: format(nls.deletecategorymsg, { categoryId: category.name }),
                transactionName: nls.title,
                // Reached only if billerCount is 0 or missing. For a category with, say, 3
                // billers, the action of the same label just shows a message and deletes nothing,
                // so its billers have to be removed first.
                onClick: () => deleteCategory(category.id),
              },
        ]}
      />
      <ScreenButton mt="md" to="biller-category-add">
        {nls.addnew}
      </ScreenButton>
      {mapped && <MapBiller category={mapped} onClose={close} />}
    </Help>
  ),
  { heading: nls.categorytitle, reads: "categories" },
);
