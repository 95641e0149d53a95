import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";

export interface Token {
  tokenType: "ACCESS_TOKEN" | "AUTHZ_CODE";
  lifeCycleEnabled: boolean;
  /** Times are in seconds. */
  tokenExpiry: string;
  refreshTokenEnabled: boolean;
  refreshTokenLifeCycleEnabled: boolean;
  refreshTokenExpiry: string;
}

/** A realm that owns resource servers and clients, with what its tokens are like. */
export interface IdentityDomain {
  id: string | null;
  name: string;
  description: string;
  consentPageURL: string;
  errorPageURL: string;
  identityProvider: string;
  tokenDetail: Token[];
}

export interface Scope {
  name: string;
  description: string;
}

/** A server with customers' information, which clients get by its scopes. */
export interface ResourceServer {
  id: string | null;
  name: string;
  description: string;
  idDomain: string;
  scopes: Scope[];
}

export type ClientType = "CONFIDENTIAL_CLIENT" | "PUBLIC_CLIENT" | "MOBILE";
export type Grant = "AUTHORIZATION_CODE" | "PASSWORD" | "CLIENT_CREDENTIALS" | "JWT_BEARER" | "REFRESH_TOKEN";

/** An application of somebody else's, which customers may let see their accounts. */
export interface Client {
  id: string;
  name: string;
  description: string;
  idDomain: string;
  /** The bank tells it nobody again. */
  secret?: string;
  clientType: ClientType;
  clientGrants: Grant[];
  url: string[];
  /** Each as the resource server's name, a point, and its own name. */
  scopes: string[];
  defaultScope: string;
  attributes: unknown[];
  isHttps: boolean;
}

interface Listed {
  jsonNode?: {
    identityDomainDTO?: IdentityDomain[];
    resourceServerListResponseDTO?: { resourceServerDTO: ResourceServer }[];
    clientDTO?: Client[];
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

export async function searchClients({ clientId, clientName, identityDomain, clientType }: ClientCriteria): Promise<readonly Client[]> {
  const { jsonNode }: Listed = await baseService.fetch({
    url: "oauthpolicyadmin/listClient",
    query: { clientId, clientName, domainName: identityDomain, clientType },
    ...extended,
  });
  return jsonNode?.clientDTO ?? [];
}

export async function readClient(clientId: string): Promise<Client> {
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
export const createClient = (client: Client) => create("Client", client);
export const updateClient = (client: Client) => update("Client", { ...client, secret: client.secret || undefined });
