import { locale } from "@/resources/bundle";

export interface Position {
  latitude: number;
  longitude: number;
}

/** A place that customers can go to, as the bank returns it. */
export interface ListedPlace {
  type: string;
  name: string;
  geoCoordinate: { latitude: number | string; longitude: number | string };
  postalAddress: { line1: string; line2?: string; city: string };
}

export const positionOf = ({ geoCoordinate: { latitude, longitude } }: ListedPlace): Position => ({
  latitude: Number(latitude),
  longitude: Number(longitude),
});

const radians = (degrees: number) => (degrees * Math.PI) / 180;
const earth = 6_371_000;

/** Returns the distance in metres, as the crow flies. */
function distance(a: Position, b: Position): number {
  const half = (from: number, to: number) => Math.sin(radians(to - from) / 2) ** 2;
  const along = Math.cos(radians(a.latitude)) * Math.cos(radians(b.latitude)) * half(a.longitude, b.longitude);
  return 2 * earth * Math.asin(Math.sqrt(half(a.latitude, b.latitude) + along));
}

type Reachable<T> = T & {
  /** A text such as "2.4 km". */
  distanceFromUser: string;
  distanceFromUserInMeters: number;
};

/** Adds each place's distance from a position, and sorts the places by it. It's the distance by road if that is known. */
export function nearest<T extends ListedPlace & { byRoad?: number }>(places: readonly T[], from: Position): Reachable<T>[] {
  const kilometres = new Intl.NumberFormat(locale(), {
    style: "unit",
    unit: "kilometer",
    numberingSystem: "latn",
    maximumFractionDigits: 1,
  });
  return places
    .map((place) => {
      const metres = Math.round(place.byRoad ?? distance(from, positionOf(place)));
      return { ...place, distanceFromUserInMeters: metres, distanceFromUser: kilometres.format(metres / 1000) };
    })
    .sort((a, b) => a.distanceFromUserInMeters - b.distanceFromUserInMeters);
}

/** Returns the places whose name or address contains all words. */
export function mentioning<Item extends ListedPlace>(words: string, places: readonly Item[]): Item[] {
  const wanted = words.toLowerCase().split(/\s+/).filter(Boolean);
  return places.filter(({ name, postalAddress: { line1, line2, city } }) => {
    const text = [name, line1, line2, city].join(" ").toLowerCase();
    return wanted.every((word) => text.includes(word));
  });
}
