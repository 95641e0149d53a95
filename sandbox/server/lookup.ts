import { configuration } from "../data/configuration";
import { type Area, by, type Call, get, type Resource } from "./resource";
import { seed } from "./state";

/** Descriptions by code, or whole entries if they have more members. */
type Options = Record<string, string> | { code: string; description: string; [field: string]: unknown }[];

/** The response of `enumerations/{name}`. If the list depends on the address or the query, it's a function of the request. */
export const enumeration = <Name extends string>(name: Name, options: Options | ((call: Call<Name>) => Options), version = "v1"): Area =>
  by(
    "anyone",
    get(`${version}/enumerations/${name}`, (call) => {
      const list = typeof options === "function" ? options(call as unknown as Call<Name>) : options;
      const entries = Array.isArray(list) ? list : Object.entries(list).map(([code, description]) => ({ code, description }));
      return { enumRepresentations: [{ data: entries }] };
    }),
  );

/** Defines configuration values, which screens read one by one from `configurations/base/{category}/properties/{name}`. */
export function properties(category: string, values: Record<string, string>): Area {
  seed(() => {
    configuration[category] = { ...configuration[category], ...values };
  });
  return [];
}

/** The settings of a module, which screens read from `maintenances/{module}`. */
export const maintenance = (module: string, values: Record<string, string>): Resource =>
  get(`maintenances/${module}`, {
    configurationDetails: Object.entries(values).map(([propertyId, propertyValue]) => ({ propertyId, propertyValue })),
  });
