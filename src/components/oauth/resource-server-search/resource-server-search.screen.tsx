import { observable } from "mobx";
import { reading } from "@/framework/elements/api/calls/reading";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { type ComponentParams, screen } from "@/framework/screen";
import { domainOptions, listResourceServer, type ResourceServer } from "../model";
import { nls } from "../resource-server.texts";

const search = ({ dashboard }: ComponentParams) => ({
  criteria: observable({ domainName: "", name: "" }),
  domains: reading(domainOptions),
  servers: reading(({ domainName, name }: { domainName: string; name: string }) => listResourceServer(domainName, name)),
  opened() {
    dashboard.headerName = nls.resoureServerMt;
    this.domains.read();
    if (this.servers.value) this.servers.retry();
  },
  create: () => dashboard.loadComponent("resource-server-create"),
  view: (selectedResourceServer: ResourceServer) => dashboard.loadComponent("resource-server-create", { selectedResourceServer }),
});

export default screen(search, ({ criteria, domains, servers, create, view }) => (
  <>
    <p>{nls.note}</p>
    <SearchPage
      label={nls.searchResults}
      criteria={criteria}
      results={servers}
      atLeastOne={nls.noDescription}
      onCreate={create}
      onOpen={view}
      empty={nls.noData}
      columns={[
        { key: "name", label: nls.name },
        { key: "description", label: nls.description },
        { key: "idDomain", label: nls.domainName },
      ]}
    >
      <SelectField label={nls.domainName} options={domains.value} source={domains} {...field(criteria, "domainName")} />
      <TextField label={nls.name} {...field(criteria, "name")} />
    </SearchPage>
  </>
));
