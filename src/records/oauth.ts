export interface OAuthToken {
  tokenType: "ACCESS_TOKEN" | "AUTHZ_CODE";
  lifeCycleEnabled: boolean;
  /** In seconds, like `refreshTokenExpiry`. */
  tokenExpiry: string;
  refreshTokenEnabled: boolean;
  refreshTokenLifeCycleEnabled: boolean;
  refreshTokenExpiry: string;
}

/** An identity domain, which groups resource servers and clients, with the settings of its tokens. */
export interface IdentityDomain {
  id: string | null;
  name: string;
  description: string;
  consentPageURL: string;
  errorPageURL: string;
  identityProvider: "EMBEDDED_LDAP" | (string & {});
  tokenDetail?: OAuthToken[];
}

export interface OAuthScope {
  name: string;
  description: string;
}

/** A server with customers' data, which clients access by its scopes. */
export interface ResourceServer {
  id: string | null;
  name: string;
  description: string;
  idDomain: string;
  scopes: OAuthScope[];
}

type OAuthClientType = "CONFIDENTIAL_CLIENT" | "PUBLIC_CLIENT" | "MOBILE";

export type OAuthGrant = "AUTHORIZATION_CODE" | "PASSWORD" | "CLIENT_CREDENTIALS" | "JWT_BEARER" | "REFRESH_TOKEN";

/** A third-party application that customers can allow to see their accounts. */
export interface OAuthClient {
  id: string;
  name: string;
  description: string;
  idDomain: string;
  /** The bank never returns the secret itself, only a placeholder. */
  secret?: string;
  clientType: OAuthClientType;
  clientGrants?: OAuthGrant[];
  url: string[];
  /** Each scope with the name of its resource server, e.g. `server.scope`. */
  scopes: string[];
  defaultScope: string;
  attributes?: unknown[];
  isHttps: boolean;
}
