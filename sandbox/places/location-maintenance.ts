/*
 * Lets staff add, change and delete the bank's ATMs and branches, singly or from an uploaded file.
 * Both kinds share the `places` list, and each branch opened or changed here is also written to
 * `branches`, the list for customers. Single additions and file entries meet in `open`, once their
 * own checks have passed. Changes go through `find` and a version check, and deletions through
 * `find` and `close`. The outcome of an upload stays in `uploads`, where the download route reads
 * it by number.
 */
import { accounts } from "../data/accounts";
import { branches } from "../data/branches";
import { containing } from "../server/approval";
import { discard } from "../server/records";
import { newReference } from "../server/reference";
import { refuse, say } from "../server/refusal";
import { by, get, post, put, remove, task } from "../server/resource";
import { listOf, type Shaped } from "../server/shape";
import { stored } from "../server/state";
import { type BankPlace, places } from "./data/places";

type Kind = BankPlace["type"];

/**
 * The members that an ATM's request must have. A name that ends in "?" is optional.
 */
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
 * Everything added here is optional, so a body with only the members of `location` also fits
 * `placeOf`.
 */
const branch = {
  ...location,
  "workTimings?": listOf("text"),
  "workDays?": listOf("text"),
  "branchPhone?": listOf({ number: "text" }),
  "additionalDetails?": listOf("text"),
} as const;
/**
 * Only updates carry a version, because a new place has no earlier state to compare with.
 */
const changed = { version: "text" } as const;

/**
 * Both ID and type must match, so a branch's ID under `locator/atms` gives a 404.
 */
const find = (id: string, type: Kind) =>
  places.find((place) => place.id === id && place.type === type) ?? refuse("PERN_LOC_0001", say`There is no location ${id}.`, 404);

/**
 * The type comes from the caller, not from the body. Coordinates become text, e.g. 18.5 becomes
 * "18.5", and of each service only the ID is kept, since names are looked up on reading.
 */
function placeOf({ postalAddress, geoCoordinate, supportedServices, ...body }: Shaped<typeof branch>, type: Kind): BankPlace {
  return {
    id: body.id,
    type,
    name: body.name,
    bankCode: body.bankCode,
    postalAddress: { line2: "", ...postalAddress },
    geoCoordinate: { latitude: String(geoCoordinate.latitude), longitude: String(geoCoordinate.longitude) },
    services: supportedServices.map(({ id }) => id),
    phones: body.branchPhone?.map(({ number }) => number) ?? [],
    workDays: body.workDays ?? [],
    workTimings: body.workTimings ?? [],
    additionalDetails: body.additionalDetails ?? [],
  };
}

/** Adds or updates a branch in the list from which customers choose, e.g. for a cheque book. Does nothing for ATMs. */
function listBranch({ id, type, name, postalAddress }: BankPlace): void {
  if (type !== "BRANCH") return;
  // A branch that isn't listed yet leaves `listed` and `place` undefined, which the next steps
  // allow for.
  const listed = branches.find((one) => one.id === id);
  const place = listed?.branchAddress.postalAddress;
  // The form has no state or postal code. They are kept from the old address while the city stays
  // the same, and become empty when the branch moves to another city. The new address comes last,
  // so its values win.
  const branchAddress = { postalAddress: { state: "", zipCode: "", ...(place?.city === postalAddress.city && place), ...postalAddress } };
  if (listed) Object.assign(listed, { branchName: name, branchAddress });
  else branches.push({ id, branchName: name, branchAddress });
}

/**
 * Doesn't check the ID itself: `add` and `addFrom` look for duplicates first.
 */
function open(place: BankPlace): void {
  places.push(place);
  listBranch(place);
}

function close(place: BankPlace): void {
  if (place.type === "BRANCH") {
    // Must come before both removals, so that a refused deletion leaves the two lists as they
    // were.
    if (accounts.some(({ branchCode }) => branchCode === place.id)) refuse("PERN_LOC_0009", "This branch has customer accounts.");
    discard(branches, place.id);
  }
  // `place` must be the very object from `places`, as `find` returns it, because `indexOf`
  // compares by identity.
  places.splice(places.indexOf(place), 1);
}

function add(body: Shaped<typeof branch>, type: Kind): void {
  // Looks at both types: an ATM can't take the ID of a branch.
  if (places.some(({ id }) => id === body.id)) refuse("PERN_LOC_0005", say`A location ${body.id} already exists.`);
  open(placeOf(body, type));
}

function change(id: string, { version, ...body }: Shaped<typeof branch> & { version: string }, type: Kind): void {
  const place = find(id, type);
  // A place that has never been changed has no version and counts as "1". Two people who both read
  // "1" can't both save: the first save makes it "2", and the second is refused.
  if (version !== (place.version ?? "1")) refuse("PERN_LOC_0006", "Someone else has changed this location.");
  // The object is changed in place, so it keeps its position in `places`. The ID from the address
  // replaces the one in the body, so an update can't rename a place.
  Object.assign(place, placeOf({ ...body, id }, type), { version: String(Number(version) + 1) });
  listBranch(place);
}

interface Outcome {
  line: number;
  id: string;
  status: "Processed" | "Rejected";
  reason: string;
}

/** The result for each place in an uploaded file, by the upload's number. */
const uploads = stored(() => new Map<string, Outcome[]>());

/**
 * Takes the first element of that name whose content has no "<", and trims it: "<id> B7 </id>"
 * gives "B7". A missing element gives an empty text.
 */
const memberOf = (entry: string, name: string) => new RegExp(`<${name}>([^<]*)</${name}>`).exec(entry)?.[1]?.trim() ?? "";

/** Adds the place that an entry of a file describes. Returns the reason if that isn't possible, or else an empty text. */
function addFrom(entry: string, type: Kind): string {
  const [id, name, line1, city] = ["id", "name", "line1", "city"].map((member) => memberOf(entry, member)) as [
    string,
    string,
    string,
    string,
  ];
  // An empty text would become 0, a valid coordinate, so it's turned into NaN instead.
  const [latitude, longitude] = ["latitude", "longitude"].map((member) => Number(memberOf(entry, member) || Number.NaN)) as [
    number,
    number,
  ];
  // Finds the first empty member in the order written here, so only one is reported even if
  // several are missing.
  const missing = Object.entries({ id, name, line1, city }).find(([, value]) => !value)?.[0];
  if (missing) return `${missing} is missing`;
  if (places.some((place) => place.id === id)) return "A location with this ID already exists";
  // Written as a negation because comparisons with NaN are false: a missing or unreadable
  // coordinate is rejected as well.
  if (!(Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180)) return "The position is not on the map";
  const postalAddress = { line1, city, country: memberOf(entry, "country") || "IN" };
  open(placeOf({ id, type, name, postalAddress, geoCoordinate: { latitude, longitude }, supportedServices: [] }, type));
  return "";
}

/** Each entry of a file with the line where it begins. */
function* entriesOf(page: string): Generator<{ line: number; entry: string }> {
  let [line, read] = [1, 0];
  for (const { 0: entry, index } of page.matchAll(/<location>[\s\S]*?<\/location>/g)) {
    line += page.slice(read, index).split("\n").length - 1;
    read = index;
    yield { line, entry };
  }
}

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
        remove(`locator/${kind}/{id}`, ({ id }) => close(find(id, kind === "atms" ? "ATM" : "BRANCH"))),
      ),
    ),
    /** Each place in the file is accepted or rejected on its own. The status file shows the results. */
    task(
      "LO_N_UPL",
      "ATM/Branch Upload",
      post("locator/upload", { file: "file" }, async ({ body, query }) => {
        const type = query.get("type") as Kind;
        // Reads all entries before adding any, so a file without entries is refused before a
        // number is drawn.
        const entries = [...entriesOf(await body.file.text())];
        if (!entries.length) refuse("PERN_LOC_0007", "The file has no locations.");
        const recordId = newReference(10);
        uploads.set(
          recordId,
          entries.map(({ line, entry }) => {
            // Entries are added in order, so the second of two entries with the same ID is
            // rejected because the first is already in `places`.
            const reason = addFrom(entry, type);
            // An empty reason means success.
            return { line, id: memberOf(entry, "id"), status: reason ? "Rejected" : "Processed", reason };
          }),
        );
        return containing({ recordId, externalReferenceId: recordId }, () =>
          uploads.get(recordId)!.map(({ status, reason }) => ({ succeeded: status === "Processed", reason })),
        );
      }),
    ),
    get("locator/download/{recordId}", ({ recordId }) => ({
      records: uploads.get(recordId) ?? refuse("PERN_LOC_0008", say`There is no upload ${recordId}.`, 404),
    })),
  ],
);
