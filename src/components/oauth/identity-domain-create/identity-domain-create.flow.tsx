/*
 * Creates, edits and shows an identity domain together with the settings of its tokens. The
 * maintenance form takes its record from initialValues or, if a domain name is passed, from the
 * bank, binds the inputs to that record and hands it to saveIdentityDomain. Token rows are edited
 * in place and summed up by tokenText, which serves both the list in the form and the read-only
 * rows. The expiries stay texts of seconds throughout; only durationText turns them into something
 * readable.
 */
import { withLabel } from "@/base-models/formatters";
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { SwitchField } from "@/framework/elements/api/fields/switch-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import type { IdentityDomain, OAuthToken } from "@/records/oauth";
import { isSafeAddress } from "../addresses";
import { durationText } from "../duration";
import { DurationFields } from "../duration-fields";
import { nls } from "../identity-domain.texts";
import { changeOf, fetchIdentityDomain, saveIdentityDomain } from "../model";

const name = nls.IdentityDomainMaintenance;
const tokenTypes = optionsOf(nls.tokenTypes);
const identityStores = optionsOf(nls.identityStores);
/**
 * Returns false for an address that passes and the message for one that doesn't, which is the form
 * all rules here have.
 */
const safe = (address: string) => !isSafeAddress(address) && nls.urlCheck;

/**
 * Builds a new object on each call, as the rows are changed in place and mustn't share one.
 */
const newToken = (): OAuthToken => ({
  tokenType: "ACCESS_TOKEN",
  lifeCycleEnabled: false,
  tokenExpiry: "",
  refreshTokenEnabled: false,
  refreshTokenLifeCycleEnabled: false,
  refreshTokenExpiry: "",
});

/**
 * Sums up a token in one line, such as "Access Token, 01:00 h" followed by the refresh token
 * setting. A missing expiry gives an empty text and a disabled refresh token gives false; the
 * filter drops both, so no stray commas appear.
 */
const tokenText = ({ tokenType, tokenExpiry, refreshTokenEnabled, refreshTokenExpiry }: OAuthToken) =>
  [
    nls.tokenTypes[tokenType],
    durationText(tokenExpiry),
    withLabel(nls.IsRefreshToken, refreshTokenEnabled ? nls.refreshTokenEnable : nls.refreshTokenDisable),
    refreshTokenEnabled && durationText(refreshTokenExpiry),
  ]
    .filter(Boolean)
    .join(", ");

/** An identity domain, with the settings of its tokens. */
export default maintenance({
  headings: { CREATE: name, EDIT: name, VIEW: name },
  banner: nls.reviewMessage,
  // Without a domain name this yields no reader, and the form starts from initialValues. With one,
  // it yields a function, so nothing is fetched until that is called.
  read: ({ domainName }: { domainName?: string }) => domainName && (() => fetchIdentityDomain(domainName)),
  before: ({ name }) => fetchIdentityDomain(name),
  // The null id marks a domain that isn't stored yet: isNew, the read-only name and the choice
  // between create and update all depend on it.
  initialValues: (): IdentityDomain => ({
    id: null,
    name: "",
    description: "",
    consentPageURL: "",
    errorPageURL: "",
    identityProvider: "EMBEDDED_LDAP",
    tokenDetail: [],
  }),
  entries: { tokenDetail: newToken },
  // Uses the same address as an update, so a pending change of this domain can be found by its id.
  endpoint: ({ id }) => [changeOf("IdentityDomain", id)],
  isNew: ({ id }) => !id,
  // The name can be typed only while the domain has no id, as domains are fetched by name. Each
  // token type may occur once, so there can't be more rows than types. The callback of the refresh
  // token switch empties the refresh expiry; otherwise a value could remain in the record after
  // its field has disappeared.
  fields: (domain) => (
    <>
      <FormSection heading={nls.details}>
        <TextField
          label={nls.IdentityDomainName}
          required
          maxLength={40}
          readOnly={!!domain.id}
          rule={(text) => !/^[\w-]+$/.test(text) && nls.invalidIdentityDomainName}
          {...field(domain, "name")}
        />
        <TextField label={nls.IdentityDomainDescription} maxLength={80} {...field(domain, "description")} />
        <TextField label={nls.ConsentPageURL} inputMode="url" rule={safe} {...field(domain, "consentPageURL")} />
        <TextField label={nls.errPageURL} inputMode="url" rule={safe} {...field(domain, "errorPageURL")} />
        <SelectField label={nls.identityStore} options={identityStores} {...field(domain, "identityProvider")} />
      </FormSection>
      <FormSection>
        <RowsField<OAuthToken>
          label={nls.tokenSettings}
          max={tokenTypes.length}
          unique={({ tokenType }) => tokenType}
          newRow={newToken}
          summary={tokenText}
          {...field(domain, "tokenDetail")}
        >
          {(token) => (
            <>
              <SelectField label={nls.TokenType} required options={tokenTypes} {...field(token, "tokenType")} />
              <DurationFields label={nls.AccessTokenExpiry} {...field(token, "tokenExpiry")} />
              <SwitchField
                label={nls.IsRefreshToken}
                {...field(token, "refreshTokenEnabled", () => Object.assign(token, { refreshTokenExpiry: "" }))}
              />
              {token.refreshTokenEnabled && <DurationFields label={nls.RefreshTokenExpiry} {...field(token, "refreshTokenExpiry")} />}
            </>
          )}
        </RowsField>
      </FormSection>
    </>
  ),
  // The identity store is given with its options, as the record holds a code such as
  // EMBEDDED_LDAP. A record without tokenDetail counts as one without tokens.
  rows: (domain) => [
    { heading: nls.details },
    { label: nls.IdentityDomainName, value: domain.name },
    { label: nls.IdentityDomainDescription, value: domain.description },
    { label: nls.ConsentPageURL, value: domain.consentPageURL },
    { label: nls.errPageURL, value: domain.errorPageURL },
    { label: nls.identityStore, value: domain.identityProvider, options: identityStores },
    { label: nls.tokenSettings, value: (domain.tokenDetail ?? []).map(tokenText) },
  ],
  send: saveIdentityDomain,
});
