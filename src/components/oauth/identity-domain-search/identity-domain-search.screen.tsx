import { observable } from "mobx";
import { reading } from "@/framework/elements/api/calls/reading";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "../identity-domain.texts";
import { fetchIdentityDomains } from "../model";

const search = ({ dashboard }: ComponentParams) => ({
  criteria: observable({ domainName: "" }),
  domains: reading(({ domainName }: { domainName: string }) => fetchIdentityDomains(domainName)),
  opened() {
    dashboard.headerName = nls.IdentityDomainMaintenance;
    if (this.domains.value) this.domains.retry();
  },
  create: () => dashboard.loadComponent("identity-domain-create"),
  view: (domainName: string) => dashboard.loadComponent("identity-domain-create", { domainName }),
});

export default screen(search, ({ criteria, domains, create, view }) => (
  <SearchPage
    label={nls.searchResults}
    criteria={criteria}
    results={domains}
    onCreate={create}
    onOpen={({ name }) => view(name)}
    empty={nls.noData}
    columns={[
      { key: "name", label: nls.name },
      { key: "description", label: nls.description },
    ]}
  >
    <TextField label={nls.IdentityDomainName} {...field(criteria, "domainName")} />
  </SearchPage>
));
