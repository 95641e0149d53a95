/*
 * Renders React children into a Leaflet marker through a portal. The marker's icon wraps a
 * detached element that React fills, so the children keep their state and context.
 */
import { divIcon, type Map as LeafletMap, marker } from "leaflet";
import { type ReactNode, useEffect, useState } from "react";
import { createPortal } from "react-dom";
import type { Position } from "@/base-models/positions";

interface Props {
  map: LeafletMap;
  at: Position;
  children: ReactNode;
}

/** Shows elements at a position on the map. */
export function MapPin({ map, at: { latitude, longitude }, children }: Props) {
  const [element] = useState(() => document.createElement("div"));
  const [pin] = useState(() =>
    marker([latitude, longitude], {
      icon: divIcon({ html: element, className: "", iconSize: [0, 0] }),
      keyboard: false,
      riseOnHover: true,
    }),
  );
  useEffect(() => {
    pin.addTo(map);
    return () => {
      pin.remove();
    };
  }, [map, pin]);
  // Moves the existing marker, so a changed position doesn't remount the children.
  useEffect(() => {
    pin.setLatLng([latitude, longitude]);
  }, [pin, latitude, longitude]);
  return createPortal(children, element);
}
