/*
 * Lets administrators add, change, delete and upload the bank's ATMs and branches. All routes work
 * on the shared list of places, and placeOf turns each accepted body into the form stored there,
 * whether it comes from a form or from an uploaded file. An upload records the outcome of each
 * entry under a new record id, which the download route takes to return them.
 */
import { type BankPlace, places } from "./data/places";
import { told } from "./locator";
import { digits } from "./server/digits";
import { refuse } from "./server/refusal";
import { by, get, post, put, remove, task } from "./server/resource";
import { listOf, type Shaped } from "./server/shape";
import { stored } from "./server/state";

type Kind = BankPlace["type"];

const location = {
  id: "text",
  name: "text",
  "bankCode?": "text",
  type: "text",
  postalAddress: { line1: "text", "line2?": "text", "line3?": "text", "line4?": "text", city: "text", country: "text" },
  geoCoordinate: { latitude: "number", longitude: "number" },
  supportedServices: listOf({ id: "text", name: "text" }),
} as const;
/**
 * The fields that only branches have are all optional, so the body of an ATM also fits the
 * functions below, which are typed for a branch.
 */
const branch = {
  ...location,
  "workTimings?": listOf("text"),
  "workDays?": listOf("text"),
  "branchPhone?": listOf({ number: "text" }),
  "additionalDetails?": listOf("text"),
} as const;
/**
 * Needed only for updates, where change compares it with the version stored.
 */
const changed = { version: "text" } as const;

/**
 * Id and type must both match: the id of an ATM sent to a branch address gives a 404.
 */
const find = (id: string, type: Kind) =>
  places.find((place) => place.id === id && place.type === type) ?? refuse("PERN_LOC_0001", `There is no place ${id}.`, 404);

/**
 * Converts between two forms: coordinates arrive as numbers and are stored as text, services are
 * reduced to their ids, and lists that were left out become empty.
 */
function placeOf({ postalAddress, geoCoordinate, supportedServices, ...body }: Shaped<typeof branch>, type: Kind): BankPlace {
  return {
    id: body.id,
    type,
    name: body.name,
    postalAddress: { line2: "", ...postalAddress },
    geoCoordinate: { latitude: String(geoCoordinate.latitude), longitude: String(geoCoordinate.longitude) },
    services: supportedServices.map(({ id }) => id),
    phones: body.branchPhone?.map(({ number }) => number) ?? [],
    workDays: body.workDays ?? [],
    workTimings: body.workTimings ?? [],
    additionalDetails: body.additionalDetails ?? [],
  };
}

/**
 * Ids are unique across ATMs and branches together. The deletion task relies on this when it looks
 * up the place to show by id alone.
 */
function add(body: Shaped<typeof branch>, type: Kind): void {
  if (places.some(({ id }) => id === body.id)) refuse("PERN_LOC_0005", `There is a place ${body.id} already.`);
  places.push(placeOf(body, type));
}

/**
 * Guards against overwriting somebody else's change. A place without a version counts as version
 * 1: the first update sends "1" and leaves "2", so a second one that still sends "1" is refused.
 */
function change(id: string, { version, ...body }: Shaped<typeof branch> & { version: string }, type: Kind): void {
  const place = find(id, type);
  if (version !== (place.version ?? "1")) refuse("PERN_LOC_0006", "Somebody else has changed this place meanwhile.");
  // The object in the list is changed in place. The id of the address wins over the one in the
  // body, and optional lists that the body omits are emptied, not kept.
  Object.assign(place, placeOf({ ...body, id }, type), { version: String(Number(version) + 1) });
}

/** What became of each place of an uploaded file. */
const uploads = stored(() => new Map<string, { id: string; status: string }[]>());

export default by(
  ["ADMIN"],
  [
    task("LO_N_ATM", "ATM Maintenance", [
      post("locator/atms", location, ({ body }) => add(body, "ATM")),
      put("locator/atms/{id}", { ...location, ...changed }, ({ id, body }) => change(id, body, "ATM")),
    ]),
    task("LO_N_BRN", "Branch Maintenance", [
      post("locator/branches", branch, ({ body }) => add(body, "BRANCH")),
      put("locator/branches/{id}", { ...branch, ...changed }, ({ id, body }) => change(id, body, "BRANCH")),
    ]),
    task(
      "LO_N_DEL",
      "ATM/Branch Deletion",
      (["atms", "branches"] as const).map((kind) =>
        remove(`locator/${kind}/{id}`, ({ id }) => {
          // find refuses when there is no such place, so indexOf never yields -1, which would make
          // splice remove the last place.
          places.splice(places.indexOf(find(id, kind === "atms" ? "ATM" : "BRANCH")), 1);
        }),
      ),
      { shows: ({ path }) => told(places.find(({ id }) => path.endsWith(`/${id}`))!) },
    ),
    /** Every place of the file has its own outcome, which the status file tells. */
    task(
      "LO_N_UPL",
      "ATM/Branch Upload",
      post("locator/upload", { file: "file" }, async ({ body, query }) => {
        // The type comes from the query, so it applies to every entry of the file.
        const type = query.get("type") as Kind;
        const page = await body.file.text();
        // Reads the text of the first element with this name. An element that is absent or holds
        // other elements gives an empty string.
        const memberOf = (entry: string, name: string) => new RegExp(`<${name}>([^<]*)</${name}>`).exec(entry)?.[1] ?? "";
        // The lazy match ends each entry at its own closing tag. Without any entry, match gives
        // null, which leads to the refusal.
        const entries = page.match(/<location>[\s\S]*?<\/location>/g) ?? refuse("PERN_LOC_0007", "The file holds no location.");
        const recordId = digits(10);
        uploads.set(
          recordId,
          entries.map((entry) => {
            const id = memberOf(entry, "id");
            // Accepted entries join the list at once, so when two entries share a new id, the
            // first is processed and the second rejected.
            if (!id || places.some((place) => place.id === id)) return { id, status: "Rejected" };
            const address = { line1: memberOf(entry, "line1"), city: memberOf(entry, "city"), country: memberOf(entry, "country") || "IN" };
            const position = { latitude: Number(memberOf(entry, "latitude")), longitude: Number(memberOf(entry, "longitude")) };
            places.push(
              placeOf(
                { id, type, name: memberOf(entry, "name"), postalAddress: address, geoCoordinate: position, supportedServices: [] },
                type,
              ),
            );
            return { id, status: "Processed" };
          }),
        );
        return { recordId };
      }),
      { shows: ({ query }) => ({ type: query.get("type") }) },
    ),
    get("locator/download/{recordId}", ({ recordId }) => ({
      records: uploads.get(recordId) ?? refuse("PERN_LOC_0008", `There is no upload ${recordId}.`, 404),
    })),
  ],
);
