import { mapService } from "@/base-models/constants/map-service";
import { type ListedPlace, type Position, positionOf } from "@/base-models/positions";
import { baseService } from "@/base-models/service-base";

/** What the map service answers: a line for each start, with the metres to each place. */
interface Routes {
  distances?: (number | null)[][];
}

/** Places with how far it is to drive there. All have it or none: else they couldn't be put in order. */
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
