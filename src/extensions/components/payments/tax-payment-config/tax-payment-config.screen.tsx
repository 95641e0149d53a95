/*
 * Searches for a customer's level by the customer ID, which has to be entered, and lists what is
 * found. Opening a row and creating a level both lead to `tax-payment-level`, but only a row
 * passes a level along.
 */
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { searchScreen } from "@/framework/elements/api/forms/search-screen";
import { searchUser } from "../tax-levels";
import { nls } from "../tax-payment-config.texts";

export default searchScreen({
  heading: nls.header,
  above: <p>{nls.about}</p>,
  initialValues: () => ({ customerId: "" }),
  search: ({ customerId }) => searchUser(customerId),
  fields: (criteria) => <TextField label={nls.customerId} required={nls.customerIdMissing} {...field(criteria, "customerId")} />,
  label: nls.found,
  empty: nls.nothingFound,
  columns: [
    { key: "customerId", label: nls.customerId },
    { key: "tax_flag", label: nls.level, options: optionsOf(nls.levels) },
  ],
  // The whole row is passed, but the next screen only takes the customer ID from it to fetch the
  // level again.
  onOpen: (level, dashboard) => {
    dashboard.loadComponent("tax-payment-level", { level });
  },
  creates: "tax-payment-level",
});
