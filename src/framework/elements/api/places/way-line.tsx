/*
 * Draws a dashed line between two positions on a Leaflet map and marks `from` with a pin. One
 * effect adds the line and fits the map to it, again after each resize, and its cleanup removes
 * both line and listener.
 */
import { type Map as LeafletMap, polyline } from "leaflet";
import { useEffect } from "react";
import type { Position } from "@/base-models/positions";
import styles from "./map-input.module.css";
import { MapPin } from "./map-pin";

interface Props {
  map: LeafletMap;
  from: Position;
  to: Position;
}

/** A line on the map that shows where a place lies. */
export function WayLine({ map, from, to }: Props) {
  // Effects compare objects by identity. With plain numbers, a new `Position` with equal
  // coordinates neither redraws the line nor moves the map back.
  const [fromLatitude, fromLongitude, toLatitude, toLongitude] = [from.latitude, from.longitude, to.latitude, to.longitude];
  useEffect(() => {
    const line = polyline(
      [
        [fromLatitude, fromLongitude],
        [toLatitude, toLongitude],
      ],
      { interactive: false, weight: 4, dashArray: "4 8", color: "#000000" },
    );
    const showAll = () => {
      // Two places close together would otherwise zoom in further than level 16.
      map.fitBounds(line.getBounds(), { padding: [64, 64], maxZoom: 16, animate: false });
    };
    showAll();
    line.addTo(map); // the map must already know which area it shows
    map.on("resize", showAll);
    return () => {
      map.off("resize", showAll);
      line.remove();
    };
  }, [map, fromLatitude, fromLongitude, toLatitude, toLongitude]);
  return (
    <MapPin map={map} at={from}>
      <div className={styles.here} />
    </MapPin>
  );
}
