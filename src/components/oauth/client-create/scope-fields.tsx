import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { reading } from "@/base-models/calls/reading";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { CheckboxGroup } from "@/framework/elements/api/fields/checkbox-group";
import { field } from "@/framework/elements/api/fields/field";
import { asWithdrawn } from "@/framework/elements/api/fields/kept";
import { openRowsOf } from "@/framework/elements/api/fields/open-rows";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import type { OAuthClient, ResourceServer } from "@/records/oauth";
import { nls } from "../client.texts";
import { domainOptions, listResourceServer } from "../model";

/** The scopes of one resource server that a client may request. */
interface ScopeRow {
  resourceServer: string;
  selectedScopes: string[];
}

const namesOf = ({ scopes = [] }: Partial<ResourceServer>) => scopes.map(({ name }) => name);

/** Groups scopes by resource server. A scope begins with its server's name, e.g. `ACCOUNTS.read`. */
function rowsOf(scopes: readonly string[] = []): ScopeRow[] {
  const servers = new Map<string, string[]>();
  for (const scope of scopes) {
    const [server = "", name = ""] = scope.split(".");
    servers.set(server, [...(servers.get(server) ?? []), name]);
  }
  return [...servers].map(([resourceServer, selectedScopes]) => ({ resourceServer, selectedScopes }));
}

/** The client's identity domain, and the scopes of its resource servers that the client may request. */
export const ScopeFields = observer(({ client }: { client: OAuthClient }) => {
  const domains = useReading(domainOptions);
  const [servers] = useState(() => reading((domain: string) => listResourceServer(domain)));
  /** Scopes of the client that no longer exist. The bank would refuse them. */
  const [gone, setGone] = useState<readonly string[]>([]);
  const { idDomain } = client;
  const offered = (resourceServer: string) => namesOf(servers.value?.find(({ name }) => name === resourceServer) ?? {});
  /** Stores the scopes in the order of their server. If the servers are loaded, scopes that no longer exist are left out. */
  const choose = (rows: ScopeRow[]) => {
    const scopes = rows.flatMap(({ resourceServer, selectedScopes }) => {
      const names = servers.value ? offered(resourceServer).filter((name) => selectedScopes.includes(name)) : selectedScopes;
      return names.map((name) => `${resourceServer}.${name}`);
    });
    Object.assign(client, { scopes, defaultScope: scopes.includes(client.defaultScope) ? client.defaultScope : "" });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: the servers are loaded once for each domain
  useEffect(() => {
    servers.clear();
    if (idDomain) servers.read(idDomain);
  }, [idDomain]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once the servers are loaded
  useEffect(() => {
    if (!servers.value) return;
    if (!servers.value.length) openRowsOf(client).delete("scopes"); // closes the open row, in which nothing could be chosen
    const { scopes = [] } = client;
    choose(rowsOf(scopes));
    setGone(scopes.filter((scope) => !client.scopes?.includes(scope)));
  }, [servers.value]);
  return (
    <>
      <SelectField
        label={nls.identityDomain}
        required={nls.invalidIdentityDomain}
        options={domains}
        {...field(client, "idDomain", () => {
          openRowsOf(client).delete("scopes"); // closes the open row, which belongs to the previous domain
          Object.assign(client, { scopes: [], defaultScope: "" });
        })}
      />
      {idDomain && (
        <RowsField<ScopeRow>
          key={idDomain} // a new field for each domain, which doesn't start with the previous one's error
          label={nls.scopes}
          add={nls.addScope}
          required={nls.invalidScope}
          max={servers.value?.length}
          help={servers.value?.length === 0 ? nls.noScopes : gone.map(asWithdrawn).join(", ")}
          unique={({ resourceServer }) => resourceServer}
          duplicate={nls.duplicateResourceServer}
          openIndex={client.scopes?.length ? undefined : 0}
          newRow={() => ({ resourceServer: "", selectedScopes: [] })}
          summary={({ resourceServer, selectedScopes }) => selectedScopes.map((name) => `${resourceServer}.${name}`).join(", ")}
          {...field(client, "scopes")}
          value={() => rowsOf(client.scopes)}
          onChange={choose}
        >
          {(row) => (
            <>
              <SelectField
                label={nls.resourceServer}
                required
                options={optionsFrom(servers, (all) => all.map(({ name }) => ({ value: name, label: name })))}
                {...field(row, "resourceServer", () => Object.assign(row, { selectedScopes: [] }))}
              />
              {row.resourceServer && !!servers.value && (
                <CheckboxGroup
                  key={row.resourceServer}
                  label={nls.selectScopes}
                  required={nls.invalidScope}
                  options={offered(row.resourceServer).map((value) => ({ value, label: value }))}
                  {...field(row, "selectedScopes")}
                />
              )}
            </>
          )}
        </RowsField>
      )}
      {(client.scopes ?? []).length > 0 && (
        <SelectField
          label={nls.defaultScope}
          required={nls.invalidDefaultScope}
          options={(client.scopes ?? []).map((value) => ({ value, label: value }))}
          {...field(client, "defaultScope")}
        />
      )}
    </>
  );
});
