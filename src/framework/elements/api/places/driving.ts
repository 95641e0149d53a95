import { mapService } from "@/base-models/constants/map-service";
import { type ListedPlace, type Position, positionOf } from "@/base-models/positions";
import { baseService } from "@/base-models/service-base";

/** The map service's response: a row for each starting point, with the distance to each place in metres. */
interface Routes {
  distances?: (number | null)[][];
}

/** Adds to each place how far it is by road, in metres. If one distance is missing, none is added, as the places couldn't be sorted. */
export async function withRoads<Place extends ListedPlace>(
  places: readonly Place[],
  from: Position,
): Promise<readonly (Place & { byRoad?: number })[]> {
  if (!mapService.distances || !places.length) return places;
  const stops = [from, ...places.map(positionOf)].map(({ latitude, longitude }) => `${longitude},${latitude}`);
  const url = mapService.distances.replace("{places}", stops.join(";"));
  const { distances } = await baseService.fetch<Routes>({ url, apiType: "external", selfLoader: true, showMessage: false });
  const [, ...metres] = distances?.[0] ?? [];
  return places.every((_, at) => typeof metres[at] === "number") ? places.map((place, at) => ({ ...place, byRoad: metres[at]! })) : places;
}
