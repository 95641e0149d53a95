/*
 * Builds a search screen for merchants by code and description, and exports one with the standard
 * heading. The same component opens a found merchant and creates a new one; a found merchant is
 * identified by its code.
 */
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { searchScreen } from "@/framework/elements/api/forms/search-screen";
import { searchMerchants } from "@/records/merchants";
import { nls } from "../merchant.texts";

const { labels } = nls;

/** Creates the search for merchants. Two menu entries lead to it, each with a heading of its own. */
export const merchantSearch = (heading: string) =>
  searchScreen({
    heading,
    // These names must match the ones the fields below are bound to, and the whole record is what
    // searchMerchants receives as criteria.
    initialValues: () => ({ merchantCode: "", merchantDescription: "" }),
    search: searchMerchants,
    fields: (criteria) => (
      <>
        <TextField label={labels.merchantCode} {...field(criteria, "merchantCode")} />
        <TextField label={labels.merchantDescription} {...field(criteria, "merchantDescription")} />
      </>
    ),
    label: nls.found,
    columns: [
      { key: "merchantCode", label: labels.merchantCode },
      { key: "merchantDescription", label: labels.merchantDescription },
      { key: "accountId", label: labels.accountId },
    ],
    onOpen: ({ merchantCode }, dashboard) => {
      dashboard.loadComponent("merchant-new-dashboard", { merchantCode });
    },
    creates: "merchant-new-dashboard",
  });

/**
 * Another menu entry can call merchantSearch with its own heading and otherwise gets the same
 * screen.
 */
export default merchantSearch(nls.header);
