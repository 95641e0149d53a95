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

/** What a client may ask of one resource server. */
interface ScopeRow {
  resourceServer: string;
  selectedScopes: string[];
}

const namesOf = ({ scopes = [] }: Partial<ResourceServer>) => scopes.map(({ name }) => name);

/** A scope is written with its server's name and a point before it. */
function rowsOf(scopes: readonly string[] = []): ScopeRow[] {
  const servers = new Map<string, string[]>();
  for (const scope of scopes) {
    const [server = "", name = ""] = scope.split(".");
    servers.set(server, [...(servers.get(server) ?? []), name]);
  }
  return [...servers].map(([resourceServer, selectedScopes]) => ({ resourceServer, selectedScopes }));
}

/** The identity domain, and which of its resource servers' scopes the client may have. */
export const ScopeFields = observer(({ client }: { client: OAuthClient }) => {
  const domains = useReading(domainOptions);
  const [servers] = useState(() => reading((domain: string) => listResourceServer(domain)));
  /** The bank would refuse them. */
  const [gone, setGone] = useState<readonly string[]>([]);
  const { idDomain } = client;
  const offered = (resourceServer: string) => namesOf(servers.value?.find(({ name }) => name === resourceServer) ?? {});
  /** In the server's order, whichever was ticked first, and without those that are gone, where that is known. */
  const choose = (rows: ScopeRow[]) => {
    const scopes = rows.flatMap(({ resourceServer, selectedScopes }) => {
      const names = servers.value ? offered(resourceServer).filter((name) => selectedScopes.includes(name)) : selectedScopes;
      return names.map((name) => `${resourceServer}.${name}`);
    });
    Object.assign(client, { scopes, defaultScope: scopes.includes(client.defaultScope) ? client.defaultScope : "" });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: a domain's servers are read once
  useEffect(() => {
    servers.clear();
    if (idDomain) servers.read(idDomain);
  }, [idDomain]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once it is known which there are
  useEffect(() => {
    if (!servers.value) return;
    if (!servers.value.length) openRowsOf(client).delete("scopes"); // nothing could be chosen in it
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
          openRowsOf(client).delete("scopes"); // it was of the other domain
          Object.assign(client, { scopes: [], defaultScope: "" });
        })}
      />
      {idDomain && (
        <RowsField<ScopeRow>
          key={idDomain} // another domain's field hasn't been left empty yet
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
