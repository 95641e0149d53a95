import { orNull } from "@/framework/base-models/left-out";
import type { Answer } from "@/framework/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/framework/base-models/service-base";
import type { IdentityDomain, OAuthClient, ResourceServer } from "@/records/oauth";

interface Listed {
  identityDomainDTO?: IdentityDomain[];
  resourceServerListResponseDTO?: { resourceServerDTO: ResourceServer }[];
  clientDTO?: OAuthClient[];
}

const extended = { apiType: "extended" } as const;

export const fetchIdentityDomains = (domainName?: string): Promise<readonly IdentityDomain[]> =>
  fetchList("identityDomainDTO", { url: "oauthpolicyadmin/listIdentityDomain", query: { domainName }, ...extended });

export const domainOptions = async () => (await fetchIdentityDomains()).map(({ name }) => ({ value: name, label: name }));

export const fetchIdentityDomain = (domainName: string): Promise<IdentityDomain> =>
  fetchRecord("identityDomainDTO", {
    url: "oauthpolicyadmin/fetchIdentityDomain",
    query: { domainName },
    ...extended,
  });

export async function listResourceServer(identityDomain: string, name?: string): Promise<readonly ResourceServer[]> {
  const answer: Listed = await baseService.fetch({
    url: "oauthpolicyadmin/listResourceServer",
    query: { identityDomainName: identityDomain, name },
    ...extended,
  });
  return (answer.resourceServerListResponseDTO ?? []).map(({ resourceServerDTO }) => resourceServerDTO);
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
  });

export async function readClient(clientId: string): Promise<OAuthClient> {
  const answer: Listed = await baseService.fetch({ url: "oauthpolicyadmin/listClient", query: { clientId }, ...extended });
  return answer.clientDTO![0]!;
}

const create = (url: string, record: object): Promise<Answer> =>
  baseService.add({ url: `oauthpolicyadmin/create${url}`, apiType: "extended", data: JSON.stringify(record) });
const update = (url: string, record: object): Promise<Answer> =>
  baseService.update({ url: `oauthpolicyadmin/update${url}`, apiType: "extended", data: JSON.stringify(record) });

/** Where a change of one record waits for approval. */
export const changeOf = (kind: "IdentityDomain" | "ResourceServer" | "Client", id?: string | null) => ({
  url: `oauthpolicyadmin/update${kind}`,
  query: { id },
  ...extended,
});

export const saveIdentityDomain = ({ tokenDetail = [], ...domain }: IdentityDomain) =>
  (domain.id ? update : create)("IdentityDomain", { ...orNull(domain), tokenDetail });
export const saveResourceServer = ({ id, ...server }: ResourceServer) =>
  id ? update("ResourceServer", { id, ...server }) : create("ResourceServer", server);
export const createClient = (client: OAuthClient) => create("Client", client);
export const updateClient = (client: OAuthClient) => update("Client", client);
