import { IconArrowsHorizontal } from "@tabler/icons-react";
import { circle, DomEvent, type Map as LeafletMap, latLng } from "leaflet";
import { observer } from "mobx-react-lite";
import { type KeyboardEvent, type PointerEvent, useEffect, useState } from "react";
import type { Position } from "@/base-models/positions";
import { nls } from "@/resources/nls/map";
import { type BindingProps, fieldValue } from "../fields/field-state";
import styles from "./map-input.module.css";
import { MapPin } from "./map-pin";

interface Props extends BindingProps<number> {
  map: LeafletMap;
  middle: Position;
}

/** The limits of the radius, in km. */
const smallest = 0.1;
const largest = 1000;
const keys: Record<string, number> = { ArrowUp: 1.1, ArrowRight: 1.1, ArrowDown: 1 / 1.1, ArrowLeft: 1 / 1.1 };
const within = (value: number) => Number(Math.min(largest, Math.max(smallest, value)).toFixed(2));

/** Keeps the map from moving while the user drags the handle. */
const holdMap = (handle: HTMLElement | null) => {
  if (handle) DomEvent.disableClickPropagation(handle);
};

/**
 * The area of a search on the map. The user can change its size by dragging the handle, or with the arrow keys. The radius is in km, while
 * the map's functions use metres, and `toBounds` the diameter.
 */
export const SearchCircle = observer(({ map, middle, ...radius }: Props) => {
  const [drawn, setDrawn] = useState<number | null>(null);
  const searched = fieldValue(radius) || 1;
  const reach = drawn ?? searched;
  const { latitude, longitude } = middle;
  const centre = latLng(latitude, longitude);

  const [area] = useState(() =>
    circle(centre, { interactive: false, weight: 1, color: "#000000", opacity: 0.8, fillColor: "#A7A7A7", fillOpacity: 0.2 }),
  );
  useEffect(() => {
    const showAll = () => {
      map.fitBounds(latLng(latitude, longitude).toBounds(searched * 2000), {
        padding: [32, 32], // room for the handle
        animate: false, // during an animation, the map would ignore further changes
      });
    };
    showAll();
    map.on("resize", showAll);
    return () => {
      map.off("resize", showAll);
    };
  }, [map, latitude, longitude, searched]);
  useEffect(() => {
    area.setLatLng([latitude, longitude]).setRadius(reach * 1000);
  }, [area, latitude, longitude, reach]);
  useEffect(() => {
    area.addTo(map);
    return () => {
      area.remove();
    };
  }, [map, area]);

  const draw = ({ currentTarget, pointerId, nativeEvent }: PointerEvent) => {
    if (!currentTarget.hasPointerCapture(pointerId)) return;
    setDrawn(within(centre.distanceTo(map.mouseEventToLatLng(nativeEvent)) / 1000));
  };
  const release = () => {
    if (drawn) radius.onChange(drawn);
    setDrawn(null);
  };
  const press = (event: KeyboardEvent) => {
    const factor = keys[event.key];
    if (!factor) return;
    event.preventDefault(); // otherwise, the map would move
    radius.onChange(within(reach * factor));
  };

  return (
    <>
      <MapPin map={map} at={middle}>
        <div className={styles.here} />
      </MapPin>
      <MapPin map={map} at={{ latitude, longitude: centre.toBounds(reach * 2000).getEast() }}>
        <div
          ref={holdMap}
          role="slider"
          tabIndex={0}
          className={styles.handle}
          aria-label={nls.resizeCircle}
          title={nls.resizeCircle}
          aria-valuemin={smallest}
          aria-valuemax={largest}
          aria-valuenow={reach}
          aria-valuetext={`${reach.toFixed(2)}Km`}
          onPointerDown={({ currentTarget, pointerId }) => currentTarget.setPointerCapture(pointerId)}
          onPointerMove={draw}
          onPointerUp={release}
          onPointerCancel={() => setDrawn(null)}
          onKeyDown={press}
        >
          <IconArrowsHorizontal size={16} />
          <span>{reach.toFixed(2)}Km</span>
        </div>
      </MapPin>
    </>
  );
});
