import { ActionIcon } from "@mantine/core";
import { useElementSize, useMergedRef } from "@mantine/hooks";
import { IconMinus, IconPlus } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { useRef, useState } from "react";
import { flushSync } from "react-dom";
import { mapService } from "@/framework/constants/map-service";
import { nls } from "@/resources/nls/map";
import { type Bound, currentOf } from "../fields/field-state";
import styles from "./map-input.module.css";
import { MapMarker } from "./map-marker";
import { MapTiles } from "./map-tiles";
import { PlaceSearch } from "./place-search";
import { onMap, type Place, type Position, positionOf, sidesAt } from "./positions";
import { SearchCircle } from "./search-circle";

interface Props {
  /** The middle of the search. A place that the user looks up takes its place. */
  centre: Bound<Position>;
  /** How far the search reaches, in kilometres. The user can draw its circle larger or smaller. */
  radius: Bound<number>;
  /** What the search has found. */
  places: readonly Place[];
}

/** How much larger the map is than the circle of the search. */
const free = 1.25;
const closest = 8;

/** A map of the places around a position. It fills the element that it stands in. */
export const MapInput = observer(({ centre, radius, places }: Props) => {
  const [zoom, setZoom] = useState(1);
  const { ref: measured, width, height } = useElementSize<HTMLElement>();
  const view = useRef<HTMLElement>(null);
  const ref = useMergedRef(measured, view);
  const middle = currentOf(centre);

  const zoomTo = (next: number) => {
    const { scrollLeft, scrollTop } = view.current!;
    const [left, top] = [(scrollLeft + width / 2) / zoom, (scrollTop + height / 2) / zoom];
    flushSync(() => setZoom(next));
    view.current!.scrollTo(left * next - width / 2, top * next - height / 2);
  };
  /** After another search, the map shows all of its circle again. */
  const anew =
    <T,>(change: (value: T) => void) =>
    (value: T) => {
      setZoom(1);
      change(value);
    };

  const land = { width: width * zoom, height: height * zoom };
  const kilometre = Math.min(land.width, land.height) / (2 * free * (currentOf(radius) || 1));
  const earth = middle ? (sidesAt(middle) / 1000) * kilometre : 0;
  const placeOf = (position: Position) => {
    const [from, to] = [onMap(middle!), onMap(position)];
    return { left: (to.x - from.x) * earth, top: (to.y - from.y) * earth };
  };

  return (
    <div className={styles.map}>
      {mapService.search && <PlaceSearch onChoose={anew(centre.onChange)} />}
      <div className={styles.frame}>
        {/* biome-ignore lint/a11y/noNoninteractiveTabindex: the keyboard scrolls what has the focus */}
        <section ref={ref} className={styles.view} aria-label={nls.map} tabIndex={0}>
          <div className={styles.land} style={land}>
            {middle && (
              <div className={styles.middle}>
                {mapService.tiles && width > 0 && <MapTiles middle={middle} earth={earth} {...land} />}
                <SearchCircle value={radius.value} onChange={anew(radius.onChange)} kilometre={kilometre} />
                {places.map((place, at) => (
                  // biome-ignore lint/suspicious/noArrayIndexKey: two machines may stand in one place
                  <MapMarker key={at} place={place} at={placeOf(positionOf(place))} />
                ))}
              </div>
            )}
          </div>
        </section>
        <ActionIcon.Group orientation="vertical" className={styles.zoom}>
          <ActionIcon variant="default" size="lg" aria-label={nls.zoomIn} disabled={zoom >= closest} onClick={() => zoomTo(zoom * 2)}>
            <IconPlus size={18} />
          </ActionIcon>
          <ActionIcon variant="default" size="lg" aria-label={nls.zoomOut} disabled={zoom <= 1} onClick={() => zoomTo(zoom / 2)}>
            <IconMinus size={18} />
          </ActionIcon>
        </ActionIcon.Group>
      </div>
    </div>
  );
});
