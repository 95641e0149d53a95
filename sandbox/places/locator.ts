/*
 * Finds ATMs and branches by position, services, ID, city or country, and returns single places
 * and the services on offer. The three searches share `findPlaces`, which first checks the query
 * and then keeps the places that pass every condition. Places store service codes only, and
 * `serviceNames` supplies the names for the answers.
 */
import { refuse, say } from "../server/refusal";
import { by, get } from "../server/resource";
import { type BankPlace, placeServices, places } from "./data/places";

type Kind = BankPlace["type"];

/**
 * Where both types use the same code, the name for branches wins, as it's spread last.
 */
const serviceNames: Record<string, string> = { ...placeServices.ATM, ...placeServices.BRANCH };
const named = (codes: readonly string[]) => codes.map((code) => ({ name: serviceNames[code] }));

const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** The straight distance in km, as if the earth were flat: this is accurate enough within a city. */
function kilometres(from: { latitude: number; longitude: number }, { latitude, longitude }: BankPlace["geoCoordinate"]): number {
  // Degrees of longitude get narrower away from the equator, hence the cosine. One degree is about
  // 111 km at the equator but about 56 km at 60° north.
  const east = radians(Number(longitude) - from.longitude) * Math.cos(radians(from.latitude));
  // An angle in radians times the earth's radius in km gives the distance. `hypot` joins the north
  // and east parts by Pythagoras.
  return 6371 * Math.hypot(radians(Number(latitude) - from.latitude), east);
}

/** The default radius of a search, in km. */
const usual = 10;

/** Finds the places around a position that offer all requested services. Without a position, it finds them everywhere. */
function findPlaces(query: URLSearchParams, kind = query.get("type") as Kind | null) {
  // A missing, zero or unreadable radius falls back to 10 km.
  const radius = Number(query.get("radius")) || usual;
  const [latitude, longitude] = [query.get("latitude"), query.get("longitude")];
  // True if exactly one of the two is absent.
  if ((latitude === null) !== (longitude === null)) refuse("PERN_LOC_0002", "A position needs a latitude and a longitude.");
  const wanted = query.getAll("supportedServices");
  // An unknown code is refused, as it would otherwise just give an empty result.
  const unknown = wanted.find((code) => !serviceNames[code]);
  if (unknown) refuse("PERN_LOC_0003", say`There is no service "${unknown}".`);
  // The texts are tested before conversion, so "0" is a valid coordinate, while two empty texts
  // mean no position.
  const centre = latitude && longitude ? { latitude: Number(latitude), longitude: Number(longitude) } : null;
  // An absent criterion becomes an empty text, which every ID and city includes, so it excludes
  // nothing.
  const criterion = (name: string) => (query.get(name) ?? "").toLowerCase();
  /** True if a place matches the search by ID, city and country, which staff use. */
  const isMeant = ({ id, postalAddress: { city, country } }: BankPlace) =>
    id.toLowerCase().includes(criterion("id")) &&
    city.toLowerCase().includes(criterion("city")) &&
    (!criterion("countryRegion") || country.toLowerCase() === criterion("countryRegion"));
  // A place exactly at the radius still counts.
  const within = ({ geoCoordinate }: BankPlace) => !centre || kilometres(centre, geoCoordinate) <= radius;
  // A place must offer all the wanted services, not just one of them. With none wanted, `every` is
  // true and the services don't matter.
  return {
    addressDTO: places
      .filter(
        (place) =>
          (!kind || place.type === kind) && isMeant(place) && within(place) && wanted.every((code) => place.services.includes(code)),
      )
      .map(({ id, type, name, postalAddress, geoCoordinate, services }) => ({
        id,
        type,
        name,
        postalAddress,
        geoCoordinate,
        supportedServices: named(services),
        radius,
      })),
  };
}

/**
 * The type must match, too, so an ATM isn't found at the address for branches.
 */
const findPlace = (wanted: string, kind: Kind) =>
  places.find(({ id, type }) => id === wanted && type === kind) ?? refuse("PERN_LOC_0001", say`There is no location ${wanted}.`, 404);

/** A place as its own address returns it. */
const toAnswer = ({ services, phones, version = "1", ...place }: BankPlace) => ({
  ...place,
  version,
  supportedServices: services.map((id) => ({ id, name: serviceNames[id] })),
  branchPhone: phones.map((number) => ({ number })),
});

export default by("anyone", [
  get("locator", ({ query }) => findPlaces(query)),
  get("locator/atms", ({ query }) => findPlaces(query, "ATM")),
  get("locator/branches", ({ query }) => findPlaces(query, "BRANCH")),
  get("locator/services", ({ query }) => {
    // A missing type finds no entry either and is refused.
    const services = placeServices[query.get("type") as Kind] ?? refuse("PERN_LOC_0004", "Services must be for an ATM or a branch.");
    return { serviceDTOs: Object.entries(services).map(([id, name]) => ({ id, name })) };
  }),
  get("locator/atms/{id}", ({ id }) => ({ atmLocatorDTO: toAnswer(findPlace(id, "ATM")) })),
  get("locator/branches/{id}", ({ id }) => ({ branchDTO: toAnswer(findPlace(id, "BRANCH")) })),
]);
