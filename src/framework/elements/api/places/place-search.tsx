/*
 * Suggests places while the user types and hands on the position of the chosen one. Typing leads
 * through a delay to `fetchPlaces`, whose map from names to positions supplies both the
 * suggestions and the final look-up.
 */
import { Autocomplete } from "@mantine/core";
import { useDebouncedCallback } from "@mantine/hooks";
import { IconSearch } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { reading } from "@/base-models/calls/reading";
import { mapService } from "@/base-models/constants/map-service";
import { format } from "@/base-models/formatters";
import type { Position } from "@/base-models/positions";
import { baseService } from "@/base-models/service-base";
import { nls } from "@/resources/nls/map";

/** The map service's response to a search. */
interface Found {
  features: {
    geometry?: { coordinates: [longitude: number, latitude: number] };
    properties: Partial<Record<"display_name" | "label" | "name", string>>;
  }[];
}

/** Returns the positions of the places that were found, by their names. Places without a position are left out. */
async function fetchPlaces(text: string): Promise<Map<string, Position>> {
  const url = mapService.search.replace("{text}", encodeURIComponent(text));
  const { features } = await baseService.fetch<Found>({ url, apiType: "external", selfLoader: true });
  return new Map(
    features.flatMap(({ geometry, properties: { display_name, label, name } }) => {
      if (!geometry) return [];
      const [longitude, latitude] = geometry.coordinates;
      // The typed text serves as the name if the service gives none. Of several places with the
      // same name, only the last is kept.
      return [[display_name ?? label ?? name ?? text, { latitude, longitude }]];
    }),
  );
}

/** A search for a place by its name. It passes on the place's position. */
export const PlaceSearch = observer(({ onChoose }: { onChoose: (position: Position) => void }) => {
  const [found] = useState(() => reading(fetchPlaces));
  // Waits until typing has paused for 300 ms, so not every key causes a call. Blank text clears
  // the results instead.
  const search = useDebouncedCallback((text: string) => {
    if (text.trim()) found.read(text.trim());
    else found.clear();
  }, 300);
  return (
    <Autocomplete
      size="md"
      aria-label={nls.search}
      placeholder={nls.search}
      leftSection={<IconSearch size={18} />}
      error={found.value?.size === 0 && format(nls.noPlace, { text: found.args?.[0] })}
      data={[...(found.value?.keys() ?? [])]}
      filter={({ options }) => options}
      onChange={search}
      onOptionSubmit={(name) => {
        // Drops a search that is still waiting, as it could replace the results after the choice.
        search.cancel?.();
        onChoose(found.value!.get(name)!);
      }}
    />
  );
});
