import { configuration } from "@/base-models/constants/constants";
import type { Request, Value } from "@/base-models/request";
import { state } from "./state";

export type AddressValues = Record<string, Value>;

/** Fills an address's `{name}` placeholders. Each value is escaped, so that it can't change the rest of the address. */
export const fillAddress = (address: string, values: AddressValues = {}): string =>
  address.replace(/\{(\w+)\}/g, (_, name: string, position: number) => {
    const value = values[name] ?? "";
    const inPath = !address.slice(0, position).includes("?");
    // A path segment of dots, such as `..`, would lead to another resource, even if it's escaped once.
    if (inPath && /^\.+$/.test(`${value}`)) return `${value}`.replaceAll(".", "%252E");
    const escaped = encodeURIComponent(value);
    return inPath ? escaped : escaped.replaceAll("%2F", "/"); // slashes stay in a query, as in "media=application/pdf"
  });

/**
 * Adds the query to a request's address, with a numbered placeholder for each value. So the address without its values still says what the
 * call does.
 */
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

/** Returns a complete request as text, as the bank receives it. This is what a digital signature covers. */
export function requestAsText(request: Request): string {
  const { pathname, search } = new URL(addressOfRequest(request), location.origin);
  const { type = "GET", formData, data = "" } = request;
  return `${type} ${pathname}${search} ${formData ? JSON.stringify(Object.fromEntries(formData)) : data}`;
}

/** Returns a request's path, without the server. */
export function addressOfRequest(
  { url, apiType = "base", version }: Pick<Request, "url" | "apiType" | "version">,
  values?: AddressValues,
): string {
  if (apiType === "external") return fillAddress(url, values);
  const { contextRoot, defaultVersion } = state.apiCatalog[apiType];
  return `/${contextRoot}/${version ?? defaultVersion}/${fillAddress(url, values)}`;
}

/** Identifies a record by business unit and address, as each unit has its own records at the same address. */
export const addressInUnit = ({ headers }: Pick<Request, "headers">, address: string): string =>
  `${headers?.["X-Target-Unit"] ?? configuration.currentEntity} ${address}`;
