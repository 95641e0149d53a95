import { type Answer, omitEmpty } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { transactionStatus } from "@/framework/elements/api/confirm-screen/transaction-status";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";

/**
 * A configured property: its `categoryId`, and the members that are sent. A message also has a `userLocaleId`. A web service has
 * `serviceId` and `process` instead of a `propertyId`.
 */
export type Property = Record<string, string | undefined>;

/** A list of properties. If there are none, `status.message.detail` may say so instead. */
export interface Found {
  configResponseList?: Property[];
}

/** The response to a change. */
export interface Changed {
  status?: { message?: { title?: string } };
}

export interface Listed {
  rows: Property[];
  /** The bank's text if there are no rows. */
  nothing?: string;
}

export const listed = ({ configResponseList = [], status }: Found & { status?: { message?: { detail?: string } } }): Listed => ({
  rows: configResponseList,
  nothing: status?.message?.detail,
});

/** The requests for the properties of one type. */
export interface PropertyService {
  list: (category: string) => Promise<Found>;
  filter: (category: string, text: string) => Promise<Found>;
  /** Reads the current state of a property. */
  one: (category: string, property: Property) => Promise<Found>;
  save: (category: string, property: Property, isNew: boolean) => Promise<Answer<Changed>>;
  remove: (category: string, property: Property) => Promise<Answer<Changed>>;
}

interface Addresses {
  /** The part of the address that differs by type. */
  path: "base" | "variable" | "error" | "info" | "dms" | "webservices";
  /** The category in the address, if it isn't the one that was opened. */
  category?: string;
  idOf: (property: Property) => string;
  /** Returns what is sent for a property. */
  request: (category: string, property: Property, isNew: boolean) => object;
}

/** Returns the requests for properties that are read, changed and deleted at one address by category. */
export function propertiesAt({ path, category: fixed, idOf, request }: Addresses): PropertyService {
  const list = `configurations/${path}/{category}/properties` as const;
  const one = `${list}/{id}` as const;
  const at = (opened: string) => ({ category: fixed ?? opened });
  const of = (opened: string, property: Property) => ({ ...at(opened), id: idOf(property) });
  const requestFor = ({ environmentId }: Property) => ({ url: one, query: omitEmpty({ environmentId }) });
  // The response to a list is `optional`, as the bank returns only a text if the list is empty.
  return {
    list: (category) => baseService.fetch({ url: list, optional: true }, at(category)),
    filter: (category, text) => baseService.fetch({ url: list, query: { propertyId: text }, optional: true }, at(category)),
    one: (category, property) => baseService.fetch(requestFor(property), of(category, property)),
    save: (category, property, isNew) =>
      baseService[isNew ? "add" : "update"]({ url: list, body: request(category, property, isNew) }, at(category)),
    remove: (category, property) => baseService.remove(requestFor(property), of(category, property)),
  };
}

/** Returns the members of a property with these names. A missing one is an empty text. */
export const pick = <Name extends string>(property: Property, names: readonly Name[]): Record<Name, string> =>
  Object.fromEntries(names.map((name) => [name, property[name] ?? ""])) as Record<Name, string>;

/** Returns the title of the bank's response, without markup. If it has none, returns the usual text for staff. */
export const outcomeOf = (answer: Answer<Changed>): string =>
  new DOMParser().parseFromString(answer.status?.message?.title ?? "", "text/html").body.textContent ||
  confirmTexts.confirm.staticMessages.ADMIN[transactionStatus(answer) ?? "AUTO_AUTH"];
