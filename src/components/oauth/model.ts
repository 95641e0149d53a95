/*
 * Reads and saves identity domains, resource servers and clients through the bank's OAuth policy
 * service. The screens call the exported functions, which build on the shared fetchList,
 * fetchRecord and baseService. The two helpers create and update derive the address from the kind
 * of record, and changeOf derives the same update address to find pending changes.
 */
import { containsText } from "@/base-models/contains-text";
import { emptyToNull } from "@/base-models/left-out";
import type { Answer } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import type { IdentityDomain, OAuthClient, ResourceServer } from "@/records/oauth";

const extended = { version: "ext/v1" } as const;

export const fetchIdentityDomains = (domainName?: string): Promise<readonly IdentityDomain[]> =>
  fetchList("identityDomainDTO", { url: "oauthpolicyadmin/listIdentityDomain", query: { domainName }, ...extended });

/**
 * Uses the name as value and label alike, because other records refer to a domain by its name and
 * not by its id.
 */
export const domainOptions = async () => (await fetchIdentityDomains()).map(({ name }) => ({ value: name, label: name }));

export const fetchIdentityDomain = (domainName: string): Promise<IdentityDomain> =>
  fetchRecord("identityDomainDTO", {
    url: "oauthpolicyadmin/fetchIdentityDomain",
    query: { domainName },
    ...extended,
  });

/**
 * Each entry wraps its server in resourceServerDTO, which listResourceServer removes.
 */
const serversIn = (identityDomainName: string): Promise<{ resourceServerDTO: ResourceServer }[]> =>
  fetchList("resourceServerListResponseDTO", {
    url: "oauthpolicyadmin/listResourceServer",
    query: { identityDomainName },
    ...extended,
    lists: ["resourceServerDTO.scopes"],
  });

/** The resource servers of a domain or, without one, of all domains. The bank lists them only by domain. */
export async function listResourceServer(identityDomain: string, name = ""): Promise<readonly ResourceServer[]> {
  // An empty domain means all of them, which costs one call for the names and then one call per
  // domain.
  const domains = identityDomain ? [identityDomain] : (await fetchIdentityDomains()).map((domain) => domain.name);
  // The calls run side by side, and the results keep the order of the domains. If one call fails,
  // the whole search fails instead of returning part of the servers. Note that map also passes an
  // index, which would land in a second parameter of serversIn.
  const found = await Promise.all(domains.map(serversIn));
  return found
    .flat()
    .map(({ resourceServerDTO }) => resourceServerDTO)
    .filter((server) => containsText(server.name, name));
}

export interface ClientCriteria {
  clientId: string;
  clientName: string;
  identityDomain: string;
  clientType: string;
}

export const searchClients = ({ clientId, clientName, identityDomain, clientType }: ClientCriteria): Promise<readonly OAuthClient[]> =>
  fetchList("clientDTO", {
    url: "oauthpolicyadmin/listClient",
    query: { clientId, clientName, domainName: identityDomain, clientType },
    ...extended,
    lists: ["url", "scopes"],
  });

/**
 * Reads a client through the same list call as searchClients, narrowed by its id alone, and takes
 * the first entry.
 */
export async function readClient(clientId: string): Promise<OAuthClient> {
  const [client] = await fetchList<OAuthClient>("clientDTO", {
    url: "oauthpolicyadmin/listClient",
    query: { clientId },
    ...extended,
    lists: ["url", "scopes"],
  });
  return client!;
}

type Kind = "IdentityDomain" | "ResourceServer" | "Client";

/**
 * The kind completes the address: "Client" gives oauthpolicyadmin/createClient.
 */
const create = <Name extends Kind, Sent extends object>(kind: Name, record: Sent): Promise<Answer> =>
  baseService.add<object>({ url: `oauthpolicyadmin/create${kind}` as const, version: "ext/v1", body: record });
/**
 * Keep this address in step with changeOf, which looks for pending changes under it.
 */
const update = <Name extends Kind, Sent extends object>(kind: Name, record: Sent): Promise<Answer> =>
  baseService.update<object>({ url: `oauthpolicyadmin/update${kind}` as const, version: "ext/v1", body: record });

/** Returns the address by which pending changes of a record are found. */
export const changeOf = (kind: Kind, id?: string | null) => ({
  url: `oauthpolicyadmin/update${kind}`,
  query: { id },
  ...extended,
});

/**
 * The tokens are set apart so that emptyToNull sees only the domain's own fields. An empty
 * description is sent as null, while a domain without tokens still sends an empty list.
 */
export function saveIdentityDomain({ tokenDetail = [], ...domain }: IdentityDomain) {
  const record = { ...emptyToNull(domain), tokenDetail };
  return domain.id ? update("IdentityDomain", record) : create("IdentityDomain", record);
}
/**
 * A new server is sent without an id, unlike a new identity domain, which sends null.
 */
export const saveResourceServer = ({ id, ...server }: ResourceServer) =>
  id ? update("ResourceServer", { id, ...server }) : create("ResourceServer", server);
/**
 * The caller chooses between creating and updating here, as the user enters the id of a new client
 * and it can't tell the two cases apart.
 */
export const createClient = (client: OAuthClient) => create("Client", client);
export const updateClient = (client: OAuthClient) => update("Client", client);
