/*
 * Lets administrators search and change the bank's configuration, and lets anyone read single base
 * values. Base properties are plain values by category and name, some with rules that are checked
 * on changes. The other types are lists of records: `typed` builds the same five routes for each
 * from a description, and REST services have routes of their own without categories. Changes to
 * records go through `store`, which tells adding from changing and protects stored passwords.
 */
import { maintain } from "../data/application-messages";
import { configuration } from "../data/configuration";
import { refuse, say } from "../server/refusal";
import { type Area, by, get, post, put, remove } from "../server/resource";
import { listOf, oneOf } from "../server/shape";
import { stored } from "../server/state";
import { type Property, properties } from "./data/properties";

const entry = (categoryId: string, propertyId: string, propertyValue: string) => ({ categoryId, propertyId, propertyValue });

/**
 * Returns the stored record itself. Routes call this before they use `configuration[category]!`,
 * because it refuses an unknown category with a 404.
 */
const categoryOf = (name: string) =>
  configuration[name] ?? refuse("PERN_COM_0404", say`The sandbox bank has no configuration category "${name}".`, 404);

/**
 * The search over all base properties looks through these texts, too. Categories that aren't in
 * here have no description.
 */
const descriptions: Record<string, string> = { dayoneconfig: "Outside pages and switches", ExtSystemsConfig: "Host systems" };

/**
 * Needs a category and a name that exist. The callers take both from the stored keys.
 */
const baseOf = (category: string, name: string) => ({
  ...entry(category, name, configuration[category]![name]!),
  categoryDescription: descriptions[category],
  editable: "Y",
});
const allBase = () =>
  Object.keys(configuration).flatMap((category) => Object.keys(configuration[category]!).map((name) => baseOf(category, name)));

/** A list of properties, or a message that there are none. */
const listed = (found: object[]) =>
  found.length ? { configResponseList: found } : { status: { message: { detail: "No records found for the given criteria." } } };

const done = (what: string) => ({ status: { message: { title: `The property was ${what} successfully.` } } });

/**
 * Ignores case and accepts a part of a value: "ext" matches "ExtSystemsConfig". An undefined value
 * never matches, but an empty text matches every other value, so a missing filter keeps everything
 * that has a value.
 */
const matches = (text: string, ...values: (string | undefined)[]) =>
  values.some((value) => value?.toLowerCase().includes(text.toLowerCase()));

/** Stands for a stored password in responses. If a form sends it back, the password stays the same. */
const hidden = "********";
/**
 * Masks a copy, so the stored password isn't changed by reading it.
 */
const toProperty = (property: Property) => (property.password ? { ...property, password: hidden } : property);

/**
 * Adds or changes the property whose key fields all equal the sent ones. `isNew` decides which
 * case is an error: an existing property when adding, a missing one when changing.
 */
function store(list: Property[], key: readonly string[], fields: Property, isNew: boolean): void {
  const isSame = (one: Property) => key.every((name) => one[name] === fields[name]);
  const found = list.find(isSame);
  if (isNew && found) refuse("PERN_CNF_0002", "This property already exists.");
  if (!isNew && !found) refuse("PERN_CNF_0001", "There is no such property.", 404);
  // Without this, a form that sends the mask back would overwrite the real password with it. Once
  // the field is gone, `Object.assign` leaves the stored password alone.
  if (fields.password === hidden) delete fields.password;
  // The stored object is changed in place, so fields that weren't sent keep their values.
  if (found) Object.assign(found, fields);
  else list.push(fields);
}

/**
 * Describes one type of property, from which `typed` builds its routes.
 */
interface Type {
  /**
   * The part of the address that stands for this type, e.g. "info".
   */
  path: string;
  /**
   * The type's key in `properties`, e.g. "INFORMATIONMESSAGES".
   */
  type: string;
  /** The fields that identify a property. The first one is its name. */
  key: [string, ...string[]];
  /** The field that is sent next to the list of properties. */
  above: string;
  /** The fields of a property that are sent. */
  fields: string[];
  /** Returns fields that are derived from the sent ones: the property's ID, or the parts of one. */
  names?: (property: Property) => Property;
  /** Called after a property was added or changed. */
  after?: (property: Property) => void;
}

/**
 * Builds the routes to search, read, change, add and delete the properties of one type. Changing
 * and adding differ only in the flag that they pass to `take`.
 */
function typed({ path, type, key, above: owning, fields, names = () => ({}), after }: Type): Area {
  const listOfCategory = (category: string) =>
    properties[type]![category] ?? refuse("PERN_CNF_0003", say`There is no category ${category}.`, 404);
  // Key fields are required and the others optional: for the type "ERROR" this gives "errorCode"
  // and "errorMessage?". A key that isn't among the sent fields, like the ID for "DMS", has to
  // come from `names`.
  const property = Object.fromEntries(fields.map((name) => [key.includes(name) ? name : `${name}?`, "text" as const]));
  const request = { [owning]: "text" as const, configRequestList: listOf(property) };
  const take = (category: string, body: object, isNew: boolean) => {
    // What remains in `above` is the one field that is sent next to the list.
    const { configRequestList, ...above } = body as { configRequestList: Property[] };
    const [one, ...others] = configRequestList;
    // The body has a list, but it must contain exactly one property. An empty list is refused as
    // well.
    if (!one || others.length) refuse("PERN_CNF_0004", "You can change only one property at a time.");
    // A locale is stored with the property. A category isn't, because the address already
    // determines the list, and `answer` adds it again.
    const owner = "userLocaleId" in above ? (above as Property) : {};
    // Later parts win, so derived fields replace sent ones of the same name.
    const kept = { ...one, ...owner, ...names(one) };
    store(listOfCategory(category), key, kept, isNew);
    // `store` throws when it refuses, so this is only reached for a stored property. It gets the
    // sent and derived fields, not the merged record.
    after?.(kept);
    return done(isNew ? "added" : "updated");
  };
  // Properties of these types leave through here, which is where their passwords are masked.
  const answer = (category: string, found: Property[]) => listed(found.map((one) => ({ categoryId: category, ...toProperty(one) })));
  // A name can occur once for each environment. Without an environment, all properties with the
  // name are returned.
  const named = (list: Property[], name: string, environment: string | null) =>
    list.filter((one) => one[key[0]] === name && (!environment || one.environmentId === environment));
  return [
    get(`configurations/${path}/{category}/properties`, ({ category, query }) =>
      answer(
        category,
        listOfCategory(category).filter((one) => matches(query.get("propertyId") ?? "", one[key[0]])),
      ),
    ),
    get(`configurations/${path}/{category}/properties/{name}`, ({ category, name, query }) =>
      answer(category, named(listOfCategory(category), name, query.get("environmentId"))),
    ),
    put(`configurations/${path}/{category}/properties`, request, ({ category, body }) => take(category, body, false)),
    post(`configurations/${path}/{category}/properties`, request, ({ category, body }) => take(category, body, true)),
    remove(`configurations/${path}/{category}/properties/{name}`, ({ category, name, query }) => {
      const list = listOfCategory(category);
      // Only the first match is deleted, so the environment matters if the name occurs in several.
      const [found] = named(list, name, query.get("environmentId"));
      if (!found) refuse("PERN_CNF_0001", "There is no such property.", 404);
      // `named` returns the stored objects themselves, so `indexOf` finds this one by identity.
      list.splice(list.indexOf(found), 1);
      return done("deleted");
    }),
  ];
}

/**
 * All of these are optional, because the address contains the service's ID, which identifies the
 * property.
 */
const rest = {
  "authType?": "text",
  "authentication?": "text",
  "contextUrl?": "text",
  "credentialStoreKey?": "text",
  "credentialStoreType?": "text",
  "objectVersionNumber?": "text",
  "requestMediaType?": "text",
  "responseMediaType?": "text",
  "serviceUrl?": "text",
} as const;
const services = () => properties.RESTSERVICES![""]!;

/**
 * The sendable fields are read from the first stored web service when this module loads, so there
 * must be one. The ID is left out because it's listed separately below, the other two because they
 * are derived from it.
 */
const connection = Object.keys(properties.WEBSERVICES!.OutboundWebserviceConfig![0]!).filter(
  (name) => !["propertyId", "serviceId", "process"].includes(name),
);

const types = ["BASE", "VARIABLE", "ERROR", "INFORMATIONMESSAGES", "WEBSERVICES", "DMS"];
/**
 * Base categories come from `configuration`, those of the other types from `properties`. An
 * unknown type is a 404.
 */
const categoriesOf = (type: string) =>
  Object.keys(type === "BASE" ? configuration : (properties[type] ?? refuse("PERN_CNF_0003", say`There is no type ${type}.`, 404)));

/**
 * The routes for base properties read only the ID and the value. The description and the flag are
 * accepted but not stored.
 */
const base = {
  categoryId: "text",
  configRequestList: listOf({ propertyId: "text", "propertyValue?": "text", "categoryDescription?": "text", "editable?": "text" }),
} as const;

/** The rules for the values of some properties, by category and name. */
const customized = stored(() => new Map<string, { required: string; minLength?: string; maxLength?: string; type: string }>());

function checkValue(category: string, name: string, value: string): void {
  // A property without rules gets these defaults: it isn't required, has no type and accepts every
  // length.
  const { required = "N", minLength, maxLength, type = "" } = customized.get(`${category} ${name}`) ?? {};
  // `||` also turns an empty maximum into no limit, where `Number("")` would allow only zero
  // characters.
  const fits = value.length >= Number(minLength ?? 0) && value.length <= Number(maxLength || Number.POSITIVE_INFINITY);
  // For an empty value only `required` counts. With a minimum of 3, "ab" is refused, but an empty
  // value passes if it isn't required. A FLAG must be exactly Y or N, so "yes" fails.
  const isRight = value ? fits && (type !== "FLAG" || /^[YN]$/.test(value)) : required !== "Y";
  if (!isRight) refuse("PERN_CNF_0005", "The value doesn't have this property's format.");
}

/** The servers that pass a connection test. */
const reachable = { gateway: ["10.0.0.7:443", "10.0.0.9:443"], email: ["mail.prod.example:25", "mail.uat.example:25"] };

export default [
  /** Single values, e.g. the addresses of external pages, are also needed before users sign in. */
  by(
    "anyone",
    get("configurations/base/{category}/properties/{name}", ({ category, name }) => {
      // An unknown category is a 404, but an unknown name only gets the message that there are no
      // records. A property with an empty value is still listed.
      const value = categoryOf(category)[name];
      return listed(value === undefined ? [] : [entry(category, name, value)]);
    }),
  ),
  by(
    ["ADMIN"],
    [
      get("configurations", ({ query }) => {
        // A type is listed if at least one of its categories matches. Without a filter, that's
        // every type that has a category.
        const wanted = query.get("categoryId") ?? "";
        return {
          categories: types
            .filter((type) => categoriesOf(type).some((id) => matches(wanted, id)))
            .map((categoryType) => ({ categoryType })),
        };
      }),
      get("configurations/{type}", ({ type, query }) => ({
        categories: categoriesOf(type)
          .filter((id) => !query.get("categoryId") || id === query.get("categoryId"))
          .map((categoryId) => ({ categoryId })),
      })),
      get("configurations/base/properties", ({ query }) => {
        const text = query.get("searchText") ?? "";
        // A search for "host" lists all of `ExtSystemsConfig`, because its description "Host
        // systems" matches.
        return listed(allBase().filter((one) => matches(text, one.propertyId, one.categoryDescription)));
      }),
      get("configurations/base/{category}/properties", ({ category, query }) =>
        listed(
          Object.keys(categoryOf(category))
            .filter((name) => matches(query.get("propertyId") ?? "", name))
            .map((name) => baseOf(category, name)),
        ),
      ),
      post("configurations/connections/gateway", { ip: "text", port: "text" }, ({ body: { ip, port } }) => ({
        reachable: reachable.gateway.includes(`${ip}:${port}`),
      })),
      post("configurations/connections/email", { host: "text", port: "text", from: "text", to: "text" }, ({ body: { host, port } }) => ({
        reachable: reachable.email.includes(`${host}:${port}`),
      })),
      post(
        "configurations/base/{category}/customProperties",
        {
          propertyId: "text",
          "propertyValue?": "text",
          type: oneOf("TEXT", "FLAG", "URL"),
          title: "text",
          required: oneOf("Y", "N"),
          "validator?": "text",
          "minLength?": "text",
          "maxLength?": "text",
          "defaultValue?": "text",
        },
        ({ category, body: { propertyId, defaultValue = "", propertyValue = defaultValue, ...entry } }) => {
          if (propertyId in categoryOf(category)) refuse("PERN_CNF_0002", "This property already exists.");
          // `entry` holds the remaining fields, i.e. the rules. The key has to be built as in
          // `checkValue`, or they wouldn't be found.
          customized.set(`${category} ${propertyId}`, entry);
          // The default replaces a missing value in the parameters and an empty one here: with the
          // default "N", both store "N".
          configuration[category]![propertyId] = propertyValue || defaultValue;
          return done("added");
        },
      ),
      put("configurations/base/{category}/properties", base, ({ category, body: { configRequestList } }) => {
        for (const { propertyId, propertyValue = "" } of configRequestList) {
          // Changing must not create a property, so its name has to exist already.
          if (!(propertyId in categoryOf(category))) refuse("PERN_CNF_0001", "There is no such property.", 404);
          // Throws for a value that breaks the rules, so it has to run before the assignment.
          checkValue(category, propertyId, propertyValue);
          configuration[category]![propertyId] = propertyValue;
        }
        return done("updated");
      }),
      post("configurations/base/{category}/properties", base, ({ category, body: { configRequestList } }) => {
        // Unlike custom properties, these get no rules, so later changes accept any value.
        for (const { propertyId, propertyValue = "" } of configRequestList) {
          if (propertyId in categoryOf(category)) refuse("PERN_CNF_0002", "This property already exists.");
          configuration[category]![propertyId] = propertyValue;
        }
        return done("added");
      }),
      remove("configurations/base/{category}/properties/{name}", ({ category, name }) => {
        if (!(name in categoryOf(category))) refuse("PERN_CNF_0001", "There is no such property.", 404);
        delete configuration[category]![name];
        // Otherwise a new property with the same name would inherit the deleted one's rules.
        customized.delete(`${category} ${name}`);
        return done("deleted");
      }),
      typed({
        path: "variable",
        type: "VARIABLE",
        key: ["propertyId", "environmentId"],
        above: "categoryId",
        fields: ["propertyId", "environmentId", "propertyValue", "factoryShippedFlag", "propertyComments"],
      }),
      typed({
        path: "error",
        type: "ERROR",
        key: ["errorCode"],
        above: "userLocaleId",
        fields: ["errorCode", "errorMessage", "summaryText", "factoryShippedFlag"],
        // Passes each added or changed message on to `maintain`, with an empty text for each field
        // that wasn't sent.
        after: ({ errorCode = "", userLocaleId = "", errorMessage = "", summaryText = "" }) =>
          maintain({ code: errorCode, locale: userLocaleId, message: errorMessage, summaryText }),
      }),
      typed({
        path: "info",
        type: "INFORMATIONMESSAGES",
        key: ["infoCode"],
        above: "userLocaleId",
        fields: ["infoCode", "infoMessage", "summaryText", "factoryShippedFlag"],
      }),
      typed({
        path: "dms",
        type: "DMS",
        key: ["propertyId"],
        above: "categoryId",
        fields: ["className", "methodName", "monitor", "nesting", "interpreter", "ofType"],
        // The class "A" and the method "b" give the ID "A.b", and the monitor "Y" with the nesting
        // "N" gives the value "Y~N".
        names: ({ className, methodName, monitor, nesting }) => ({
          propertyId: `${className}.${methodName}`,
          propertyValue: `${monitor}~${nesting}`,
        }),
      }),
      typed({
        path: "webservices",
        type: "WEBSERVICES",
        key: ["propertyId"],
        above: "categoryId",
        fields: ["propertyId", ...connection],
        names: ({ propertyId = "" }) => {
          // Only the first dot separates the service from the process: "Loans.create.v1" gives
          // "Loans" and "create.v1".
          const at = propertyId.indexOf(".");
          return { serviceId: propertyId.slice(0, at), process: propertyId.slice(at + 1) };
        },
      }),
      get("configurations/restservices/properties", () => listed(services())),
      get("configurations/restservices/listWithFilter/{serviceId}/properties", ({ serviceId }) =>
        listed(services().filter((one) => matches(serviceId, one.serviceId))),
      ),
      put("configurations/restservices/{serviceId}/properties", rest, ({ serviceId, body }) => {
        // The ID from the address comes last, so it wins over anything in the body.
        store(services(), ["serviceId"], { ...(body as Property), serviceId }, false);
        return done("updated");
      }),
      post("configurations/restservices/{serviceId}/properties", rest, ({ serviceId, body }) => {
        store(services(), ["serviceId"], { ...(body as Property), serviceId }, true);
        return done("added");
      }),
      remove("configurations/restservices/{serviceId}/properties", ({ serviceId }) => {
        // Deleting needs the exact ID, while the filter above accepts a part of it.
        const found = services().findIndex((one) => one.serviceId === serviceId);
        // The refusal must come first, because `splice` with -1 would remove the last service.
        if (found < 0) refuse("PERN_CNF_0001", "There is no such property.", 404);
        services().splice(found, 1);
        return done("deleted");
      }),
    ],
  ),
];
