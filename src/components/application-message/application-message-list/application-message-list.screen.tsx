/*
 * Searches the messages of one language, optionally by code, and opens the chosen one for
 * maintenance. The languages are loaded as a list and handed to the fields. The same component
 * serves for opening a message and for creating one.
 */
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { searchScreen } from "@/framework/elements/api/forms/search-screen";
import { nls } from "../application-message.texts";
import { fetchLocales, type MessageCriteria, searchMessages } from "../model";

export default searchScreen({
  heading: nls.componentHeader,
  above: <p>{nls.helpDescription}</p>,
  // This has to be a code from `fetchLocales` for the select field to show a language at the
  // start.
  initialValues: (): MessageCriteria => ({ locale: "en", code: "" }),
  search: searchMessages,
  lists: { locales: fetchLocales },
  fields: (criteria, { locales }) => (
    <>
      <SelectField label={nls.Locale} required options={locales} {...field(criteria, "locale")} />
      <TextField label={nls.Code} {...field(criteria, "code")} />
    </>
  ),
  cancels: true,
  label: nls.ApplicationMessageList,
  empty: nls.noRecordFound,
  columns: [
    { key: "code", label: nls.Code },
    { key: "message", label: nls.Message },
    { key: "summaryText", label: nls.SummaryText },
  ],
  // Passes only the language and the code, with which the opened component reads the message
  // again.
  onOpen({ locale, code }, dashboard) {
    dashboard.loadComponent("application-message-create", { wanted: { locale, code } });
  },
  creates: "application-message-create",
});
