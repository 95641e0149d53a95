/*
 * Configures a search page for account groups with a single free-text criterion. The text goes to
 * searchGroups, the groups it returns fill the table, and opening a row hands over to the
 * virtual-multi-currency-account component. The texts come from a bundle one folder up, which the
 * flow of that component reads too.
 */
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { searchScreen } from "@/framework/elements/api/forms/search-screen";
import { searchGroups } from "../groups";
import { nls } from "../virtual-multi-currency-account-search.texts";

export default searchScreen({
  heading: nls.title,
  above: (
    <PageSection heading={nls.note}>
      <p>{nls.helpInfo}</p>
    </PageSection>
  ),
  initialValues: () => ({ text: "" }),
  // searchGroups takes the bare string, so the criteria object is unwrapped here.
  search: ({ text }) => searchGroups(text),
  fields: (criteria) => <TextField label={nls.searchPlaceHolder} {...field(criteria, "text")} />,
  label: nls.virtualMultiCurrencyAccountList,
  columns: [
    {
      key: "account",
      label: nls.virtualMultiCurrencyNoAndName,
      value: ({ accountGroupId, accountGroupName }) => [accountGroupName, accountGroupId],
    },
    { key: "defaultCurrency", label: nls.defaultCurrency },
    { key: "creationDate", label: nls.creationDate },
    { key: "recordStat", label: nls.status, options: optionsOf(nls, ["active", "closed"]) },
  ],
  // The id is enough, because the opened flow reads the group again by it.
  onOpen: ({ accountGroupId }, dashboard) => {
    dashboard.loadComponent("virtual-multi-currency-account", { accountGroupId });
  },
  creates: "virtual-multi-currency-account",
});
