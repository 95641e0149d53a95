import { type Answer, omitEmpty } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { transactionStatus } from "@/framework/elements/api/confirm-screen/transaction-status";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";

/**
 * A configured property, with its `categoryId` and the members that are sent of it. A message has its `userLocaleId`, too, and a web service
 * `serviceId` and `process` in place of their `propertyId`.
 */
export type Property = Record<string, string | undefined>;

/** What the bank lists. Where there is nothing, `status.message.detail` may say so in its place. */
export interface Found {
  configResponseList?: Property[];
}

/** What the bank says of a change. */
export interface Changed {
  status?: { message?: { title?: string } };
}

export interface Listed {
  rows: Property[];
  /** What the bank says where there are none. */
  nothing?: string;
}

export const listed = ({ configResponseList = [], status }: Found & { status?: { message?: { detail?: string } } }): Listed => ({
  rows: configResponseList,
  nothing: status?.message?.detail,
});

/** How the properties of one type are read and changed. */
export interface PropertyService {
  list: (category: string) => Promise<Found>;
  filter: (category: string, text: string) => Promise<Found>;
  /** The property as it is now. */
  one: (category: string, property: Property) => Promise<Found>;
  save: (category: string, property: Property, isNew: boolean) => Promise<Answer<Changed>>;
  remove: (category: string, property: Property) => Promise<Answer<Changed>>;
}

interface Addresses {
  /** The type's own part of the address. */
  path: "base" | "variable" | "error" | "info" | "dms" | "webservices";
  /** The category that stands in the address, where it isn't the opened one. */
  category?: string;
  idOf: (property: Property) => string;
  /** What is sent of a property. */
  request: (category: string, property: Property, isNew: boolean) => object;
}

/** Properties that are read, changed and deleted at one address by category. */
export function propertiesAt({ path, category: fixed, idOf, request }: Addresses): PropertyService {
  const list = `configurations/${path}/{category}/properties` as const;
  const one = `${list}/{id}` as const;
  const at = (opened: string) => ({ category: fixed ?? opened });
  const of = (opened: string, property: Property) => ({ ...at(opened), id: idOf(property) });
  const requestFor = ({ environmentId }: Property) => ({ url: one, query: omitEmpty({ environmentId }) });
  // Of a list without entries the bank says in words that there is nothing in it.
  return {
    list: (category) => baseService.fetch({ url: list, optional: true }, at(category)),
    filter: (category, text) => baseService.fetch({ url: list, query: { propertyId: text }, optional: true }, at(category)),
    one: (category, property) => baseService.fetch(requestFor(property), of(category, property)),
    save: (category, property, isNew) =>
      baseService[isNew ? "add" : "update"]({ url: list, body: request(category, property, isNew) }, at(category)),
    remove: (category, property) => baseService.remove(requestFor(property), of(category, property)),
  };
}

/** The named fields of a property. */
export const pick = <Name extends string>(property: Property, names: readonly Name[]): Record<Name, string> =>
  Object.fromEntries(names.map((name) => [name, property[name] ?? ""])) as Record<Name, string>;

/** Its text, whatever markup stands in it. Where there is none, what staff read of any change. */
export const outcomeOf = (answer: Answer<Changed>): string =>
  new DOMParser().parseFromString(answer.status?.message?.title ?? "", "text/html").body.textContent ||
  confirmTexts.confirm.staticMessages.ADMIN[transactionStatus(answer) ?? "AUTO_AUTH"];
