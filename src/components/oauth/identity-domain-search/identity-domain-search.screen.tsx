/*
 * Searches identity domains by name and lists them with their descriptions. Opening a result or
 * creating a domain leads to the same component.
 */
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { searchScreen } from "@/framework/elements/api/forms/search-screen";
import { nls } from "../identity-domain.texts";
import { fetchIdentityDomains } from "../model";

export default searchScreen({
  heading: nls.IdentityDomainMaintenance,
  initialValues: () => ({ domainName: "" }),
  search: ({ domainName }) => fetchIdentityDomains(domainName),
  fields: (criteria) => <TextField label={nls.IdentityDomainName} {...field(criteria, "domainName")} />,
  cancels: true,
  label: nls.searchResults,
  empty: nls.noData,
  columns: [
    { key: "name", label: nls.name },
    { key: "description", label: nls.description },
  ],
  // Passes on just the name, under the key that the other component reads. That component then
  // fetches the whole domain itself, so it doesn't depend on the found row.
  onOpen({ name }, dashboard) {
    dashboard.loadComponent("identity-domain-create", { domainName: name });
  },
  creates: "identity-domain-create",
});
