import { baseService } from "@/base-models/service-base";

/** An entry of one of the bank's lists of codes. Choices can offer it as an option. */
export interface Enumerated {
  code: string;
  description: string;
  value?: string;
}

export interface Enumeration {
  enumRepresentations?: { data?: Enumerated[] }[];
}

/** A bank responds with 404 if it doesn't have a list. That counts as an empty list. */
const optional = 404;

export const enumeratedOf = ({ enumRepresentations }: Enumeration): readonly Enumerated[] => enumRepresentations?.[0]?.data ?? [];

/** Replaces each code by its value, for records that store "India" instead of the code. Entries without a value keep their code. */
export const valuesAsCodes = (entries: readonly Enumerated[]): readonly Enumerated[] =>
  entries.map(({ code, value = code, description }) => ({ code: value, description }));

/** Reads the codes of a list that fit an earlier choice: `enumerationOf("networkType", { REGION: "INDIA" })`. */
export const enumerationOf = async <Name extends string, Asked extends Record<string, string>>(
  name: Name,
  query: Asked,
): Promise<readonly Enumerated[]> =>
  enumeratedOf(await baseService.fetchWidget<Enumeration>({ url: `enumerations/${name}` as const, query, optional }));

/** Returns one of the bank's own lists by its identifier, e.g. `DMS_FOR_EX_BENE_TYPE`. */
export const dropdown = async (identifier: string): Promise<readonly Enumerated[]> =>
  enumeratedOf(await baseService.fetch<Enumeration>({ url: "enumerations/dropdown", query: { identifier }, version: "cz/v1", optional }));

/** Reads a list of codes by its name: `enumeration("country")`. A dashboard's designer sees the sample `mockedUrl`. */
export const enumeration = async <Name extends string, Version extends string = "v1">(
  name: Name,
  version?: Version,
  mockedUrl?: string,
): Promise<readonly Enumerated[]> =>
  enumeratedOf(await baseService.fetchWidget<Enumeration>({ url: `enumerations/${name}` as const, version, mockedUrl, optional }));
