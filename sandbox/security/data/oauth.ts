/*
 * Holds the sandbox's OAuth records: identity domains, the resource servers in them, and the
 * client applications that may ask for access. The records refer to each other by name and not by
 * `id`: servers and clients give a domain's name in `idDomain`, and a client's scope joins a
 * server's name and one of its scopes, as in `ACCOUNTS.read`. Whoever renames a domain, server or
 * scope has to change these references too.
 */
import type { WithRequired } from "@/base-models/values";
import type { OAuthClient as AppClient, IdentityDomain as AppDomain, ResourceServer as AppResourceServer } from "@/records/oauth";
import { stored } from "../../server/state";

/**
 * Only the name, description and token details are required besides the `id`, so a domain can do
 * without pages for consent and errors, as `PARTNERS` does.
 */
export interface IdentityDomain extends Omit<WithRequired<Partial<AppDomain>, "name" | "description" | "tokenDetail">, "id"> {
  id: string;
}

/**
 * Adds an `id`, and spells out the scopes as pairs of name and description.
 */
export interface ResourceServer extends AppResourceServer {
  id: string;
  scopes: { name: string; description: string }[];
}

/**
 * The secret must be present here, while the description may be left out, as it is for the clients
 * that `outside` makes.
 */
export interface OAuthClient extends Omit<WithRequired<AppClient, "secret">, "description"> {
  description?: string;
}

export const identityDomains = stored((): IdentityDomain[] => [
  {
    id: "1",
    name: "OPEN_BANKING",
    description: "Third party providers of account information",
    consentPageURL: "https://bank.example/consent",
    errorPageURL: "https://bank.example/error",
    identityProvider: "EMBEDDED_LDAP",
    tokenDetail: [
      {
        tokenType: "ACCESS_TOKEN",
        lifeCycleEnabled: true,
        tokenExpiry: "3600",
        refreshTokenEnabled: true,
        refreshTokenLifeCycleEnabled: true,
        refreshTokenExpiry: "86400",
      },
    ],
  },
  { id: "2", name: "PARTNERS", description: "Shops that the bank works with", tokenDetail: [] },
]);

export const resourceServers = stored((): ResourceServer[] => [
  {
    id: "1",
    name: "ACCOUNTS",
    description: "Balances and transactions",
    idDomain: "OPEN_BANKING",
    scopes: [
      { name: "read", description: "Reads balances" },
      { name: "history", description: "Reads transactions" },
    ],
  },
  {
    id: "2",
    name: "PAYMENTS",
    description: "Payments",
    idDomain: "OPEN_BANKING",
    scopes: [{ name: "initiate", description: "Starts payments" }],
  },
]);

/**
 * Builds a client that has a single scope, which is also its default. `host` goes into both the
 * secret and the return address, so two clients with the same host would share both. Without a
 * fourth argument the client may only read balances; `GARDEN` passes `PAYMENTS.initiate` instead.
 */
const outside = (id: string, name: string, host: string, scope = "ACCOUNTS.read"): OAuthClient => ({
  id,
  name,
  idDomain: "OPEN_BANKING",
  secret: `sandbox-secret-of-${host}`,
  clientType: "CONFIDENTIAL_CLIENT",
  clientGrants: ["AUTHORIZATION_CODE"],
  url: [`https://${host}.example/return`],
  scopes: [scope],
  defaultScope: scope,
  attributes: [],
  isHttps: true,
});

/**
 * The first client is written out because it has a description and the `REFRESH_TOKEN` grant,
 * neither of which `outside` sets.
 */
export const oauthClients = stored((): OAuthClient[] => [
  {
    id: "budget-app",
    name: "Budget Book",
    description: "Shows a customer's accounts of several banks",
    idDomain: "OPEN_BANKING",
    secret: "sandbox-secret-of-budget-book",
    clientType: "CONFIDENTIAL_CLIENT",
    clientGrants: ["AUTHORIZATION_CODE", "REFRESH_TOKEN"],
    url: ["https://budget.example/return"],
    scopes: ["ACCOUNTS.read"],
    defaultScope: "ACCOUNTS.read",
    attributes: [],
    isHttps: true,
  },
  outside("HOUSEHOLD", "Household Book", "household-book"),
  outside("GARDEN", "Garden & Home", "garden-and-home", "PAYMENTS.initiate"),
  outside("BUDGET", "Piggy Budget", "piggy-budget"),
  outside("TAXES", "Tax Helper", "tax-helper"),
]);
