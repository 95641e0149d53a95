export interface OAuthToken {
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
  identityProvider: "EMBEDDED_LDAP" | (string & {});
  tokenDetail?: OAuthToken[];
}

export interface OAuthScope {
  name: string;
  description: string;
}

/** A server with customers' information, which clients get by its scopes. */
export interface ResourceServer {
  id: string | null;
  name: string;
  description: string;
  idDomain: string;
  scopes: OAuthScope[];
}

type OAuthClientType = "CONFIDENTIAL_CLIENT" | "PUBLIC_CLIENT" | "MOBILE";

export type OAuthGrant = "AUTHORIZATION_CODE" | "PASSWORD" | "CLIENT_CREDENTIALS" | "JWT_BEARER" | "REFRESH_TOKEN";

/** An application of somebody else's, which customers may let see their accounts. */
export interface OAuthClient {
  id: string;
  name: string;
  description: string;
  idDomain: string;
  /** The bank tells nobody more of it than a stand-in. */
  secret?: string;
  clientType: OAuthClientType;
  clientGrants?: OAuthGrant[];
  url: string[];
  /** Each as the resource server's name, a point, and its own name. */
  scopes: string[];
  defaultScope: string;
  attributes?: unknown[];
  isHttps: boolean;
}
