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

/** What the map service finds for a text. */
interface Found {
  features: {
    geometry?: { coordinates: [longitude: number, latitude: number] };
    properties: Partial<Record<"display_name" | "label" | "name", string>>;
  }[];
}

/** Places by their names. One that lies nowhere isn't offered. */
async function fetchPlaces(text: string): Promise<Map<string, Position>> {
  const url = mapService.search.replace("{text}", encodeURIComponent(text));
  const { features } = await baseService.fetch<Found>({ url, apiType: "external", selfLoader: true });
  return new Map(
    features.flatMap(({ geometry, properties: { display_name, label, name } }) => {
      if (!geometry) return [];
      const [longitude, latitude] = geometry.coordinates;
      return [[display_name ?? label ?? name ?? text, { latitude, longitude }]];
    }),
  );
}

/** Finds a position by the name of its place. */
export const PlaceSearch = observer(({ onChoose }: { onChoose: (position: Position) => void }) => {
  const [found] = useState(() => reading(fetchPlaces));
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
        search.cancel?.();
        onChoose(found.value!.get(name)!);
      }}
    />
  );
});
