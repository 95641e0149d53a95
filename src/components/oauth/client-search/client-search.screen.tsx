import { observable } from "mobx";
import { reading } from "@/framework/elements/api/calls/reading";
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "../client.texts";
import { type ClientCriteria, domainOptions, searchClients } from "../model";

const clientTypes = optionsOf(nls.clientTypes);

const search = ({ dashboard }: ComponentParams) => ({
  criteria: observable<ClientCriteria>({ clientId: "", clientName: "", identityDomain: "", clientType: "" }),
  domains: reading(domainOptions),
  clients: reading(searchClients),
  opened() {
    dashboard.headerName = nls.clientHeading;
    this.domains.read();
    if (this.clients.value) this.clients.retry();
  },
  create: () => dashboard.loadComponent("client-create"),
  view: (clientId: string) => dashboard.loadComponent("client-create", { clientId }),
});

export default screen(search, ({ criteria, domains, clients, create, view }) => (
  <>
    <p>{nls.description1}</p>
    <SearchPage
      label={nls.searchResults}
      criteria={criteria}
      results={clients}
      onCreate={create}
      onOpen={({ id }) => view(id)}
      columns={[
        { key: "id", label: nls.clientId },
        { key: "name", label: nls.clientName },
        { key: "idDomain", label: nls.identityDomain },
        { key: "clientType", label: nls.clientType, options: clientTypes },
      ]}
    >
      <TextField label={nls.clientId} {...field(criteria, "clientId")} />
      <TextField label={nls.clientName} {...field(criteria, "clientName")} />
      <SelectField label={nls.identityDomain} options={domains.value} source={domains} {...field(criteria, "identityDomain")} />
      <SelectField label={nls.clientType} options={clientTypes} {...field(criteria, "clientType")} />
    </SearchPage>
  </>
));
