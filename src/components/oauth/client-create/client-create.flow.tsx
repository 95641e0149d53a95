/*
 * Describes how an OAuth client is created, viewed and edited, as one definition that
 * `maintenance` runs. A stored client passes through `enteredOf` into the form's own shape, and
 * `request` turns that shape back into the record that is sent. The flag `known` travels with the
 * form and decides whether the client is created or updated, whether its ID is locked and whether
 * a description is required. `ScopeFields` and `SecretField` change the same client object as the
 * fields here.
 */
import { optionsOf } from "@/framework/elements/api/display/options";
import { CheckboxGroup } from "@/framework/elements/api/fields/checkbox-group";
import { field } from "@/framework/elements/api/fields/field";
import { isStandIn } from "@/framework/elements/api/fields/kept-secret";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import type { OAuthClient, OAuthGrant } from "@/records/oauth";
import { isSafeAddress } from "../addresses";
import { nls } from "../client.texts";
import { changeOf, createClient, readClient, updateClient } from "../model";
import { ScopeFields } from "./scope-fields";
import { SecretField } from "./secret-field";

const name = nls.clientHeading;
const clientTypes = optionsOf(nls.clientTypes);
const grantTypes = optionsOf(nls.grantTypes);

/** A client as the form edits it, with a record for each address. */
interface Entered extends OAuthClient {
  /**
   * Each address is wrapped in an object because `field` binds a property of an object, which a
   * plain string in `url` doesn't have.
   */
  addresses: { address: string }[];
  secret: string;
  /** True if the bank has already stored the client. */
  known: boolean;
}

/**
 * The order matters: empty grants and attributes come before the spread, so the client's own
 * values replace them. The properties after it replace null or undefined by empty values that the
 * fields can edit. A `url` of two addresses becomes two records, and a missing one becomes an
 * empty list.
 */
const enteredOf = (client: OAuthClient, known: boolean): Entered => ({
  clientGrants: [],
  attributes: [],
  ...client,
  scopes: client.scopes ?? [],
  defaultScope: client.defaultScope ?? "",
  secret: client.secret ?? "",
  description: client.description ?? "",
  known,
  addresses: (client.url ?? []).map((address) => ({ address })),
});

/**
 * A refresh token needs a grant that goes with it: REFRESH_TOKEN alone is refused, but it's
 * accepted together with PASSWORD or AUTHORIZATION_CODE. Without REFRESH_TOKEN any choice passes,
 * even an empty one, which `required` deals with.
 */
const goTogether = (grants: OAuthGrant[]) =>
  !grants.includes("REFRESH_TOKEN") || grants.includes("PASSWORD") || grants.includes("AUTHORIZATION_CODE");

/** An OAuth client, i.e. the application of a third party. */
export default maintenance({
  headings: { CREATE: name, EDIT: name, VIEW: name },
  banner: nls.editReviewMessage,
  // Without a `clientId` the result is falsy instead of a function, so nothing is read and the
  // form begins with `initialValues`.
  read: ({ clientId }: { clientId?: string }) => clientId && (async () => enteredOf(await readClient(clientId), true)),
  // Takes out `known` and `addresses`, which exist only in the form, and rebuilds `url` from the
  // trimmed addresses.
  request: ({ addresses, known: _, ...client }): OAuthClient => ({ ...client, url: addresses.map(({ address }) => address.trim()) }),
  // Reads the stored client again by its ID, in the same shape as the edited one, so that the two
  // can be compared.
  before: async ({ id }) => enteredOf(await readClient(id), true),
  initialValues: (): Entered =>
    enteredOf(
      {
        id: "",
        name: "",
        description: "",
        idDomain: "",
        secret: "",
        clientType: "" as OAuthClient["clientType"],
        clientGrants: [],
        url: [],
        scopes: [],
        defaultScope: "",
        attributes: [],
        isHttps: false,
      },
      false,
    ),
  endpoint: ({ id }) => [changeOf("Client", id)],
  // The ID can't tell this, because the user types it for a new client too.
  isNew: ({ known }) => !known,
  // The ID of a stored client is read-only, as `before` and the endpoint use it to find the
  // record.
  fields: (client, { edited }) => (
    <>
      <FormSection heading={nls.clientDefn}>
        <TextField
          label={nls.clientId}
          required={nls.invalidClientId}
          maxLength={40}
          readOnly={client.known}
          rule={(text) => !/^[\w-]+$/.test(text) && nls.invalidClientId}
          {...field(client, "id")}
        />
        <TextField label={nls.clientName} required={nls.invalidClientName} maxLength={40} {...field(client, "name")} />
        <TextField
          label={nls.clientDesc}
          required={!client.known && nls.invalidClientDesc}
          maxLength={80}
          {...field(client, "description")}
        />
        <SecretField client={client} edited={edited} />
        <SelectField label={nls.clientType} required={nls.invalidClientType} options={clientTypes} {...field(client, "clientType")} />
        <CheckboxGroup
          label={nls.grantType}
          required={nls.invalidGrantType}
          options={grantTypes}
          rule={(grants) => !goTogether(grants) && nls.invalidGrant}
          {...field(client, "clientGrants")}
        />
      </FormSection>
      <FormSection>
        <ScopeFields client={client} />
      </FormSection>
      <FormSection>
        <RowsField
          label={nls.redirectURLs}
          add={nls.addURL}
          required={nls.urlCheck}
          unique={({ address }) => address}
          duplicate={nls.sameURL}
          newRow={() => ({ address: "" })}
          summary={({ address }) => address}
          {...field(client, "addresses")}
        >
          {(row) => (
            <TextField
              label={nls.redirectURLs}
              required={nls.urlCheck}
              inputMode="url"
              rule={(address) => !isSafeAddress(address) && nls.urlCheck}
              {...field(row, "address")}
            />
          )}
        </RowsField>
      </FormSection>
    </>
  ),
  rows: (client, { isNew }) => [
    { label: nls.clientId, value: client.id },
    { label: nls.clientName, value: client.name },
    { label: nls.clientDesc, value: client.description },
    { label: nls.clientSecret, value: client.secret && (isNew || isStandIn(client.secret) ? "••••••••" : nls.entered) },
    { label: nls.clientType, value: client.clientType, options: clientTypes },
    { label: nls.grantType, value: client.clientGrants, options: grantTypes },
    { label: nls.identityDomain, value: client.idDomain },
    { label: nls.scopes, value: client.scopes },
    { label: nls.defaultScope, value: client.defaultScope },
    { label: nls.redirectURLs, value: client.url },
  ],
  send: (client, { isNew }) => (isNew ? createClient : updateClient)(client),
});
