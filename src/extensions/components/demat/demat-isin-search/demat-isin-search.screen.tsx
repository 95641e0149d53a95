/*
 * Builds the search for securities, to which rows of the other demat screens lead with an `isin`
 * parameter. That parameter fills the form's criteria, `atOnce` decides from them whether to
 * search without waiting for the user, and `fetchSecurities` normalizes the ISIN before it asks.
 */
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { searchScreen } from "@/framework/elements/api/forms/search-screen";
import { fetchSecurities } from "../model";
import { nls } from "./texts";

/** Searches for securities by ISIN and shows their registrars. If the screen is opened for a security, the search starts immediately. */
export default searchScreen({
  heading: nls.heading,
  initialValues: ({ isin = "" }: { isin?: string }) => ({ isin }),
  // Opened with `{ isin: "INE900A01011" }`, this gives true, so the row that the user pressed
  // leads straight to its result.
  atOnce: ({ isin }) => !!isin,
  search: fetchSecurities,
  fields: (criteria) => <TextField label={nls.ISIN} required {...field(criteria, "isin")} />,
  buttons: { clear: nls.btnReset },
  label: nls.sub_heading2,
  empty: nls.noData,
  columns: [
    { key: "isin", label: nls.ISIN },
    { key: "companyName", label: nls.compNamedetails },
    { key: "shortName", label: nls.shortName },
    { key: "marketRate", label: nls.marketRate },
    { key: "marketRateDate", label: nls.marketRateDate },
    { key: "registrarCode", label: nls.regCode },
    { key: "registrarName", label: nls.regName },
    { key: "registrarPhone", label: nls.phone_No },
    { key: "registrarFax", label: nls.fax_No },
  ],
});
