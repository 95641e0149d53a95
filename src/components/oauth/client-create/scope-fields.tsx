import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { Failed } from "@/framework/elements/api/calls/failed";
import { reading } from "@/framework/elements/api/calls/reading";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { ChecksField } from "@/framework/elements/api/fields/checks-field";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import type { OAuthClient } from "@/records/oauth";
import { nls } from "../client.texts";
import { domainOptions, listResourceServer } from "../model";

const scopesOf = async (domain: string) =>
  (await listResourceServer(domain)).flatMap(({ name, scopes }) => (scopes ?? []).map((scope) => `${name}.${scope.name}`));

/** The identity domain, and which of its resource servers' scopes the client may have. */
export const ScopeFields = observer(({ client }: { client: OAuthClient }) => {
  const domains = useReading(domainOptions);
  const [scopes] = useState(() => reading(scopesOf));
  const { idDomain } = client;
  /** In the order of the servers, whichever was ticked first, and without those that are gone. */
  const choose = (chosen: string[] = []) => {
    const inOrder = scopes.value?.filter((scope) => chosen.includes(scope)) ?? chosen;
    Object.assign(client, { scopes: inOrder, defaultScope: inOrder.includes(client.defaultScope) ? client.defaultScope : "" });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: a domain's scopes are read once
  useEffect(() => {
    scopes.clear();
    if (idDomain) scopes.read(idDomain).then(() => choose(client.scopes));
  }, [idDomain]);
  return (
    <>
      <SelectField
        label={nls.identityDomain}
        required={nls.invalidIdentityDomain}
        options={domains.value}
        source={domains}
        {...field(client, "idDomain", () => Object.assign(client, { scopes: [], defaultScope: "" }))}
      />
      {idDomain && (
        <div>
          <ChecksField
            key={idDomain} // another domain's field hasn't been left empty yet
            label={nls.scopes}
            required={nls.invalidScope}
            help={scopes.value?.length === 0 && nls.noScopes}
            options={(scopes.value ?? client.scopes ?? []).map((value) => ({ value, label: value }))}
            {...field(client, "scopes", choose)}
          />
          {scopes.failed && <Failed ofField onRetry={scopes.retry} />}
        </div>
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
