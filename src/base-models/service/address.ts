import { configuration } from "@/base-models/constants/constants";
import type { Request, Value } from "@/base-models/request";
import { state } from "./state";

export type AddressValues = Record<string, Value>;

/** Fills an address's `{name}` places. Each value is escaped whole, so that none breaks out of its place. */
export const fillAddress = (address: string, values: AddressValues = {}): string =>
  address.replace(/\{(\w+)\}/g, (_, name: string, position: number) => {
    const value = values[name] ?? "";
    const inPath = !address.slice(0, position).includes("?");
    // A part of a path that is all dots would lead out of it, also when escaped once.
    if (inPath && /^\.+$/.test(`${value}`)) return `${value}`.replaceAll(".", "%252E");
    const escaped = encodeURIComponent(value);
    return inPath ? escaped : escaped.replaceAll("%2F", "/"); // "media=application/pdf", as banks write it
  });

/** Writes a request's query into its address, with a numbered place for each value: what a call does can still be told without them. */
export function withQuery({ query, ...request }: Request, values?: AddressValues): [request: Request, values?: AddressValues] {
  if (!query) return [request, values];
  const pairs = Object.entries(query).flatMap(([name, value]) => [value].flat().map((one) => [name, one] as const));
  const sent = pairs.filter(([, value]) => value !== undefined);
  const template = sent.map(([name], at) => `${encodeURIComponent(name)}={${at}}`).join("&");
  const url = template ? `${request.url}${request.url.includes("?") ? "&" : "?"}${template}` : request.url;
  return [
    { ...request, url },
    { ...values, ...Object.fromEntries(sent.map(([, value], at) => [at, value])) },
  ];
}

/** A request that is filled in, as the bank reads it: what a digital signature has to vouch for. */
export function requestAsText(request: Request): string {
  const { pathname, search } = new URL(addressOfRequest(request), location.origin);
  const { type = "GET", formData, data = "" } = request;
  return `${type} ${pathname}${search} ${formData ? JSON.stringify(Object.fromEntries(formData)) : data}`;
}

/** A request's address, without the server. */
export function addressOfRequest(
  { url, apiType = "base", version }: Pick<Request, "url" | "apiType" | "version">,
  values?: AddressValues,
): string {
  if (apiType === "external") return fillAddress(url, values);
  const { contextRoot, defaultVersion } = state.apiCatalog[apiType];
  return `/${contextRoot}/${version ?? defaultVersion}/${fillAddress(url, values)}`;
}

/** By what a record is known: each business unit has one of its own at an address. */
export const addressInUnit = ({ headers }: Pick<Request, "headers">, address: string): string =>
  `${headers?.["X-Target-Unit"] ?? configuration.currentEntity} ${address}`;
