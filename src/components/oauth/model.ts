import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { IdentityDomain, OAuthClient, ResourceServer } from "@/records/oauth";

interface Listed {
  jsonNode?: {
    identityDomainDTO?: IdentityDomain[];
    resourceServerListResponseDTO?: { resourceServerDTO: ResourceServer }[];
    clientDTO?: OAuthClient[];
  };
}

const extended = { apiType: "extended" } as const;

export async function fetchIdentityDomains(domainName = ""): Promise<readonly IdentityDomain[]> {
  const { jsonNode }: Listed = await baseService.fetch({ url: "oauthpolicyadmin/listIdentityDomain", query: { domainName }, ...extended });
  return jsonNode?.identityDomainDTO ?? [];
}

export const domainOptions = async () => (await fetchIdentityDomains()).map(({ name }) => ({ value: name, label: name }));

export async function fetchIdentityDomain(domainName: string): Promise<IdentityDomain> {
  const answer: { jsonNode: { identityDomainDTO: IdentityDomain } } = await baseService.fetch({
    url: "oauthpolicyadmin/fetchIdentityDomain",
    query: { domainName },
    ...extended,
  });
  return answer.jsonNode.identityDomainDTO;
}

export async function listResourceServer(identityDomain: string, name = ""): Promise<readonly ResourceServer[]> {
  const { jsonNode }: Listed = await baseService.fetch({
    url: "oauthpolicyadmin/listResourceServer",
    query: { identityDomainName: identityDomain, name },
    ...extended,
  });
  return (jsonNode?.resourceServerListResponseDTO ?? []).map(({ resourceServerDTO }) => resourceServerDTO);
}

export interface ClientCriteria {
  clientId: string;
  clientName: string;
  identityDomain: string;
  clientType: string;
}

export async function searchClients({ clientId, clientName, identityDomain, clientType }: ClientCriteria): Promise<readonly OAuthClient[]> {
  const { jsonNode }: Listed = await baseService.fetch({
    url: "oauthpolicyadmin/listClient",
    query: { clientId, clientName, domainName: identityDomain, clientType },
    ...extended,
  });
  return jsonNode?.clientDTO ?? [];
}

export async function readClient(clientId: string): Promise<OAuthClient> {
  const { jsonNode }: Listed = await baseService.fetch({ url: "oauthpolicyadmin/listClient", query: { clientId }, ...extended });
  return jsonNode!.clientDTO![0]!;
}

const create = (url: string, record: object): Promise<Answer> =>
  baseService.add({ url: `oauthpolicyadmin/create${url}`, apiType: "extended", data: JSON.stringify(record) });
const update = (url: string, record: object): Promise<Answer> =>
  baseService.update({ url: `oauthpolicyadmin/update${url}`, apiType: "extended", data: JSON.stringify(record) });

export const saveIdentityDomain = (domain: IdentityDomain) => (domain.id ? update : create)("IdentityDomain", domain);
export const saveResourceServer = ({ id, ...server }: ResourceServer) =>
  id ? update("ResourceServer", { id, ...server }) : create("ResourceServer", server);
export const createClient = (client: OAuthClient) => create("Client", client);
export const updateClient = (client: OAuthClient) => update("Client", { ...client, secret: client.secret || undefined });
