import { type Area, by, type Call, get } from "./resource";

/** Descriptions by code. */
type Options = Record<string, string>;

/** What "enumerations/{name}" answers. Where the list depends on the address or the query, it's a function of the call. */
export const enumeration = <Name extends string>(name: Name, options: Options | ((call: Call<Name>) => Options)): Area =>
  by(
    "anyone",
    get(`enumerations/${name}`, (call) => {
      const list = typeof options === "function" ? options(call as unknown as Call<Name>) : options;
      const data = Object.entries(list).map(([code, description]) => ({ code, description, value: code }));
      return { enumRepresentations: [{ type: name, data }] };
    }),
  );
