import { Skeleton } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { mapService } from "@/base-models/constants/map-service";
import type { ListedPlace, Position } from "@/base-models/positions";
import { lazyComponent } from "@/framework/component";
import type { BindingProps } from "../fields/field-state";
import styles from "./map-input.module.css";
import { PlaceSearch } from "./place-search";

export interface MapProps {
  /** The centre of the search. If the user looks up a place, it moves there. */
  centre: BindingProps<Position>;
  /** How far the search reaches, in kilometres. The user can draw its circle larger or smaller. */
  radius: BindingProps<number>;
  /** The places that were found. */
  places: readonly ListedPlace[];
  /** If set, the map shows the direction to this place instead of the search. */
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
