/*
 * Draws a Leaflet map into a section and lets React components add to it. The effect creates the
 * map once the section exists and puts it into state, which causes the render that adds the
 * children. Those get the map as a property: either the way to one place or the search circle, and
 * a pin for each place. Nothing is drawn on the map until there is also a centre.
 */
import "leaflet/dist/leaflet.css";
import { control, type Map as LeafletMap, map as mapOn, tileLayer } from "leaflet";
import { observer } from "mobx-react-lite";
import { useEffect, useRef, useState } from "react";
import { mapService } from "@/base-models/constants/map-service";
import { positionOf } from "@/base-models/positions";
import { nls } from "@/resources/nls/map";
import { fieldValue } from "../fields/field-state";
import type { MapProps } from "./map-input";
import styles from "./map-input.module.css";
import { MapMarker } from "./map-marker";
import { MapPin } from "./map-pin";
import { SearchCircle } from "./search-circle";
import { WayLine } from "./way-line";

/** The map itself: the map service's pictures, if the bank uses one, and the search results on top of them. */
const DrawnMap = observer(({ centre, radius, places, wayTo }: MapProps) => {
  const frame = useRef<HTMLElement>(null);
  // Kept in state and not in a ref, because the children can only appear after a new render.
  const [map, setMap] = useState<LeafletMap>();
  const middle = fieldValue(centre);

  useEffect(() => {
    // With a snap of 0.25, the zoom can rest at quarter levels such as 12.25, not just at whole
    // ones.
    const drawn = mapOn(frame.current!, { zoomControl: false, attributionControl: false, maxZoom: 19, zoomSnap: 0.25 });
    control.zoom({ position: "bottomright", zoomInTitle: nls.zoomIn, zoomOutTitle: nls.zoomOut }).addTo(drawn);
    if (mapService.tiles) tileLayer(mapService.tiles).addTo(drawn);
    setMap(drawn);
    // Leaflet remembers its container's size, so it has to be told when the section grows or
    // shrinks.
    const resized = new ResizeObserver(() => drawn.invalidateSize());
    resized.observe(frame.current!);
    // The observer stops first, so that it can't call a map that has been removed.
    return () => {
      resized.disconnect();
      drawn.remove();
    };
  }, []);

  return (
    <section ref={frame} className={styles.view} aria-label={nls.map}>
      {map && middle && (
        <>
          {wayTo ? <WayLine map={map} from={middle} to={positionOf(wayTo)} /> : <SearchCircle map={map} middle={middle} {...radius} />}
          {places.map((place, at) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two ATMs may be in the same place
            <MapPin key={at} map={map} at={positionOf(place)}>
              <MapMarker place={place} />
            </MapPin>
          ))}
        </>
      )}
    </section>
  );
});

export default DrawnMap;
