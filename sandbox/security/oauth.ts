/*
 * Lets administrators maintain identity domains, resource servers and OAuth clients in three
 * shared arrays. The records are linked by text: servers and clients hold the name of their
 * domain, and a client's scopes are written as server name, dot, scope name. The handlers
 * therefore look up these names and run their checks before they push or assign, so that a refused
 * request leaves the arrays as they were. Changes are made to the stored objects in place.
 */
import { digits } from "../server/digits";
import { enumeration } from "../server/lookup";
import { findOrRefuse, where } from "../server/records";
import { refuse, say } from "../server/refusal";
import { by, get, post, put, type Task, task } from "../server/resource";
import { listOf, oneOf, type Shaped, wholeRecord } from "../server/shape";
import { type IdentityDomain, identityDomains, oauthClients, type ResourceServer, resourceServers } from "./data/oauth";

const clientTypes = { CONFIDENTIAL_CLIENT: "Confidential Client", PUBLIC_CLIENT: "Public Client", MOBILE: "Mobile Client" };

/**
 * Creating and updating share these members, and each adds its own `id` rule. `as const` keeps the
 * literal strings, from which the types of the request bodies can be derived.
 */
const domain = {
  name: "text",
  "description?": "text",
  "consentPageURL?": "text",
  "errorPageURL?": "text",
  "identityProvider?": "text",
  tokenDetail: listOf({
    tokenType: oneOf("ACCESS_TOKEN", "AUTHZ_CODE"),
    lifeCycleEnabled: "flag",
    "tokenExpiry?": "text",
    refreshTokenEnabled: "flag",
    refreshTokenLifeCycleEnabled: "flag",
    "refreshTokenExpiry?": "text",
  }),
} as const;

/** Optional members of a domain. A change that omits them removes their values. */
const emptied = { description: "", consentPageURL: "", errorPageURL: "", identityProvider: "" };

const server = { name: "text", description: "text", idDomain: "text", scopes: listOf({ name: "text", description: "text" }) } as const;

/**
 * The secret isn't part of this shape. Both client routes add it, and `checked` works without
 * knowing it.
 */
const client = {
  id: "text",
  name: "text",
  "description?": "text",
  idDomain: "text",
  clientType: oneOf("CONFIDENTIAL_CLIENT", "PUBLIC_CLIENT", "MOBILE"),
  clientGrants: listOf(oneOf("AUTHORIZATION_CODE", "PASSWORD", "CLIENT_CREDENTIALS", "JWT_BEARER", "REFRESH_TOKEN")),
  url: listOf("text"),
  scopes: listOf("text"),
  defaultScope: "text",
  attributes: listOf("any"),
  isHttps: "flag",
} as const;

/**
 * Does nothing if no record has the key. The comparison is exact, so names that differ only in
 * case count as different. Clients are compared by `id`, the other records by `name`.
 */
const checkNew = (records: readonly object[], key: string, kind: string, member: "name" | "id" = "name") =>
  records.some((record) => (record as Record<string, unknown>)[member] === key) &&
  refuse("PERN_OAU_0001", say`A ${kind} "${key}" already exists.`);

/**
 * Tests a client against its domain and returns the same object unchanged, so the call can stand
 * inside the push or the assignment. A refusal then comes before anything is stored.
 */
function checked<Sent extends Shaped<typeof client>>(sent: Sent): Sent {
  const { clientGrants, url, scopes, defaultScope, idDomain } = sent;
  findOrRefuse(identityDomains, idDomain, "name");
  const unsafe = url.find((address) => !/^https:\/\/[^\s/]+(\/\S*)?$/.test(address));
  // `find` gives undefined both when all addresses pass and when there are none, hence the test of
  // the length. Comparing with undefined rather than testing for truth also catches an empty
  // address.
  if (unsafe !== undefined || !url.length) refuse("PERN_OAU_0002", say`"${unsafe ?? ""}" isn't a safe redirect URL.`);
  // Builds the full scope names of the client's own domain. A server `ACCOUNTS` with the scope
  // `read` offers `ACCOUNTS.read`.
  const offered = resourceServers
    .filter((one) => one.idDomain === idDomain)
    .flatMap(({ name, scopes }) => scopes.map((scope) => `${name}.${scope.name}`));
  // `some` is false for an empty list, so having no scopes needs its own test. The default scope
  // must be among the chosen ones, not merely among those offered.
  if (!scopes.length || scopes.some((scope) => !offered.includes(scope)) || !scopes.includes(defaultScope))
    refuse("PERN_OAU_0003", "The scopes must be those of the domain's resource servers, and the default one of them.");
  // A refresh token needs a grant that it can go with: `PASSWORD` and `REFRESH_TOKEN` pass, while
  // `CLIENT_CREDENTIALS` and `REFRESH_TOKEN` are refused. At least one grant is required.
  if (
    !clientGrants.length ||
    (clientGrants.includes("REFRESH_TOKEN") && !clientGrants.some((grant) => ["PASSWORD", "AUTHORIZATION_CODE"].includes(grant)))
  )
    refuse("PERN_OAU_0004", "These grants can't be combined.");
  return sent;
}

/** Refuses a change that would take away a scope that a client uses. */
function checkUnused(known: ResourceServer, { name, idDomain, scopes }: Omit<ResourceServer, "id">): void {
  // Compares full names, so renaming the server takes away all its scopes at once: after a change
  // from `ACCOUNTS` to `ACCTS`, nothing matches `ACCOUNTS.read` any more.
  const stays = (scope: string) => scopes.some((one) => `${name}.${one.name}` === scope);
  // Clients are searched in the server's present domain, because they were checked against that
  // one. Moving the server to another domain is refused as soon as one of them uses a scope of it.
  for (const client of oauthClients.filter((one) => one.idDomain === known.idDomain))
    for (const scope of client.scopes.filter((one) => known.scopes.some((own) => `${known.name}.${own.name}` === one)))
      if (idDomain !== known.idDomain || !stays(scope)) refuse("PERN_OAU_0005", say`The client "${client.name}" uses ${scope}.`);
}

/** Returned in place of a client's secret. If a change sends it back, the secret stays as it is. */
const hidden = "********";

/** Only one change of a record can await approval at a time, because each change sends the whole record. */
const changes = (kind: string): Pick<Task, "single"> => ({
  // The key contains the record's ID, so changes of different records don't block each other. A
  // body without an ID gives no key. A new client does send its ID, so creating and updating the
  // same client share a key.
  single: ({ body }) => body.id && `ext/v1/oauthpolicyadmin/update${kind}?id=${body.id}`,
});

export default by(
  ["ADMIN"],
  [
    enumeration("clientTypes", clientTypes),
    get("oauthpolicyadmin/listIdentityDomain", ({ query }) => ({
      jsonNode: {
        identityDomainDTO: where(identityDomains, query, {
          domainName: ({ name }, wanted) => name.toLowerCase().includes(wanted.toLowerCase()),
        }),
      },
    })),
    get("oauthpolicyadmin/fetchIdentityDomain?domainName={domainName}", ({ domainName }) => ({
      jsonNode: { identityDomainDTO: findOrRefuse(identityDomains, domainName, "name") },
    })),
    task(
      "UM_M_IDD",
      "Identity Domain Maintenance",
      [
        post("oauthpolicyadmin/createIdentityDomain", wholeRecord({ ...domain, "id?": "text" }), ({ body }) => {
          // The name must be unique because servers and clients refer to a domain by it.
          checkNew(identityDomains, body.name, "domain");
          identityDomains.push({ id: digits(6), ...body } as IdentityDomain);
        }),
        put(
          "oauthpolicyadmin/updateIdentityDomain",
          wholeRecord({ ...domain, id: "text" }),
          ({ body }) => void Object.assign(findOrRefuse(identityDomains, body.id), emptied, body),
        ),
      ],
      changes("IdentityDomain"),
    ),

    get("oauthpolicyadmin/listResourceServer", ({ query }) => ({
      jsonNode: {
        resourceServerListResponseDTO: resourceServers
          .filter(({ idDomain }) => idDomain === query.get("identityDomainName"))
          .map((resourceServerDTO) => ({ resourceServerDTO })),
      },
    })),
    task(
      "UM_M_RSV",
      "Resource Server Maintenance",
      [
        post("oauthpolicyadmin/createResourceServer", server, ({ body }) => {
          checkNew(resourceServers, body.name, "resource server");
          findOrRefuse(identityDomains, body.idDomain, "name");
          resourceServers.push({ id: digits(6), ...body } as ResourceServer);
        }),
        put("oauthpolicyadmin/updateResourceServer", { ...server, id: "text" }, ({ body }) => {
          findOrRefuse(identityDomains, body.idDomain, "name");
          // Inside this handler `server` is the stored record and hides the shape of the same
          // name.
          const server = findOrRefuse(resourceServers, body.id);
          // Must run before the assignment, since it compares the stored name, domain and scopes
          // with the sent ones.
          checkUnused(server, body);
          Object.assign(server, body);
        }),
      ],
      changes("ResourceServer"),
    ),

    get("oauthpolicyadmin/listClient", ({ query }) => ({
      jsonNode: {
        clientDTO: where(oauthClients, query, "clientType", {
          // The ID and the domain must match exactly, whereas part of the name is enough, in upper
          // or lower case.
          clientId: ({ id }, wanted) => id === wanted,
          clientName: ({ name }, wanted) => name.toLowerCase().includes(wanted.toLowerCase()),
          domainName: ({ idDomain }, wanted) => idDomain === wanted,
        }).map((client) => ({ ...client, secret: hidden })),
      },
    })),
    task(
      "UM_M_OCL",
      "Client Maintenance",
      [
        post("oauthpolicyadmin/createClient", { ...client, secret: "text" }, ({ body }) => {
          // A client's ID is chosen by the administrator, not generated, so this is the member
          // that must be unique.
          checkNew(oauthClients, body.id, "client", "id");
          oauthClients.push({ ...checked(body), id: body.id });
        }),
        put("oauthpolicyadmin/updateClient", { ...client, secret: "text" }, ({ body }) => {
          const known = findOrRefuse(oauthClients, body.id);
          // The list shows the mask instead of the secret, so a form that was opened and saved
          // sends the mask back. Storing it would overwrite the real secret.
          const secret = body.secret === hidden ? known.secret : body.secret;
          // `Object.assign` leaves members alone that the body lacks, so an omitted description is
          // turned into an empty one to clear the old text.
          Object.assign(known, checked({ ...body, secret, description: body.description ?? "" }));
        }),
      ],
      changes("Client"),
    ),
  ],
);
