import { baseService } from "@/base-models/service-base";

/** An entry of a list of codes that the bank keeps: an option of a choice as it is. */
export interface Enumerated {
  code: string;
  description: string;
  value?: string;
}

export interface Enumeration {
  enumRepresentations?: { data?: Enumerated[] }[];
}

/** A bank that doesn't keep a list answers that there is none. */
const optional = 404;

export const enumeratedOf = ({ enumRepresentations }: Enumeration): readonly Enumerated[] => enumRepresentations?.[0]?.data ?? [];

/** A list for records that keep an entry by its value, "India", not by its code. */
export const valuesAsCodes = (entries: readonly Enumerated[]): readonly Enumerated[] =>
  entries.map(({ code, value = code, description }) => ({ code: value, description }));

/** A list's codes that go with a choice made before: `enumerationOf("networkType", { REGION: "INDIA" })`. */
export const enumerationOf = async <Name extends string, Asked extends Record<string, string>>(
  name: Name,
  query: Asked,
): Promise<readonly Enumerated[]> =>
  enumeratedOf(await baseService.fetchWidget<Enumeration>({ url: `enumerations/${name}` as const, query, optional }));

/** The bank's own lists, by their identifiers. */
export const dropdown = async (identifier: string): Promise<readonly Enumerated[]> =>
  enumeratedOf(await baseService.fetch<Enumeration>({ url: "enumerations/dropdown", query: { identifier }, version: "cz/v1", optional }));

/** Reads a list of codes by its name: `enumeration("country")`. A dashboard's designer sees the sample `mockedUrl`. */
export const enumeration = async <Name extends string, Version extends string = "v1">(
  name: Name,
  version?: Version,
  mockedUrl?: string,
): Promise<readonly Enumerated[]> =>
  enumeratedOf(await baseService.fetchWidget<Enumeration>({ url: `enumerations/${name}` as const, version, mockedUrl, optional }));
