/*
 * Searches for OAuth clients by ID, name, identity domain and type, and lists the matches. The
 * criteria start empty and go to `searchClients`, while the two lists supply the options of the
 * select fields. Both opening a result and creating a client lead to `client-create`.
 */
import { enumeration } from "@/base-models/calls/enumeration";
import { labelsFrom } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { searchScreen } from "@/framework/elements/api/forms/search-screen";
import { nls } from "../client.texts";
import { type ClientCriteria, domainOptions, searchClients } from "../model";

export default searchScreen({
  heading: nls.clientHeading,
  above: <p>{nls.description1}</p>,
  // Empty strings rather than undefined, so that each field has a value to edit from the start.
  initialValues: (): ClientCriteria => ({ clientId: "", clientName: "", identityDomain: "", clientType: "" }),
  search: searchClients,
  lists: { domains: domainOptions, types: () => enumeration("clientTypes") },
  fields: (criteria, { domains, types }) => (
    <>
      <TextField label={nls.clientId} {...field(criteria, "clientId")} />
      <TextField label={nls.clientName} {...field(criteria, "clientName")} />
      <SelectField label={nls.identityDomain} options={domains} {...field(criteria, "identityDomain")} />
      <SelectField label={nls.clientType} options={types} {...field(criteria, "clientType")} />
    </>
  ),
  cancels: true,
  label: nls.searchResults,
  // The types loaded for the search field also supply the labels in this column.
  columns: ({ types }) => [
    { key: "id", label: nls.clientId },
    { key: "name", label: nls.clientName },
    { key: "idDomain", label: nls.identityDomain },
    { key: "clientType", label: nls.clientType, options: labelsFrom(types) },
  ],
  // The `clientId` makes the screen load this client; without it the form would be empty.
  onOpen({ id }, dashboard) {
    dashboard.loadComponent("client-create", { clientId: id });
  },
  creates: "client-create",
});
