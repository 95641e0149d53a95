import { Skeleton } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { mapService } from "@/base-models/constants/map-service";
import type { ListedPlace, Position } from "@/base-models/positions";
import { lazyComponent } from "@/framework/component";
import type { BindingProps } from "../fields/field-state";
import styles from "./map-input.module.css";
import { PlaceSearch } from "./place-search";

export interface MapProps {
  /** The middle of the search. A place that the user looks up takes its place. */
  centre: BindingProps<Position>;
  /** How far the search reaches, in kilometres. The user can draw its circle larger or smaller. */
  radius: BindingProps<number>;
  /** What the search has found. */
  places: readonly ListedPlace[];
  /** The place to which the way is shown, in place of the search. */
  wayTo?: ListedPlace;
}

const DrawnMap = lazyComponent<MapProps>(() => import("./drawn-map"), <Skeleton h="100%" />);

/** A map of the places around a position. It fills the element that it stands in. */
export const MapInput = observer((props: MapProps) => (
  <div className={styles.map}>
    {mapService.search && !props.wayTo && <PlaceSearch onChoose={props.centre.onChange} />}
    <div className={styles.frame}>
      <DrawnMap {...props} />
    </div>
  </div>
));
