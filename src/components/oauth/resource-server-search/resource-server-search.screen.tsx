/*
 * Finds resource servers by identity domain, by name or by both, and opens or creates them in
 * another component. The domains on offer are loaded as a list of the screen and passed to its
 * fields.
 */
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { searchScreen } from "@/framework/elements/api/forms/search-screen";
import { domainOptions, listResourceServer } from "../model";
import { nls } from "../resource-server.texts";

export default searchScreen({
  heading: nls.resoureServerMt,
  above: <p>{nls.note}</p>,
  initialValues: () => ({ domainName: "", name: "" }),
  // If only a name is given, listResourceServer asks for the servers of every domain and then
  // compares the names itself.
  search: ({ domainName, name }) => listResourceServer(domainName, name),
  atLeastOne: nls.noDescription,
  lists: { domains: domainOptions },
  fields: (criteria, { domains }) => (
    <>
      <SelectField label={nls.domainName} options={domains} {...field(criteria, "domainName")} />
      <TextField label={nls.name} {...field(criteria, "name")} />
    </>
  ),
  cancels: true,
  label: nls.searchResults,
  empty: nls.noData,
  columns: [
    { key: "name", label: nls.name },
    { key: "description", label: nls.description },
    { key: "idDomain", label: nls.domainName },
  ],
  // Passes the whole record, as the other component needs its id to find the server again.
  onOpen(selectedResourceServer, dashboard) {
    dashboard.loadComponent("resource-server-create", { selectedResourceServer });
  },
  creates: "resource-server-create",
});
