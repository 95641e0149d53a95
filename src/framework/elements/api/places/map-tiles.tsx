import { mapService } from "@/framework/constants/map-service";
import styles from "./map-input.module.css";
import { onMap, type Position } from "./positions";

interface Props {
  middle: Position;
  /** What is shown, and how long the map of the whole earth would be, in pixels. */
  width: number;
  height: number;
  earth: number;
}

/** The map service cuts the earth into squares of this size, and at each level each of them into four. */
const pixels = 256;
const lastLevel = 19;

/** The pictures of a map service. The browser reads them as they come into view. */
export function MapTiles({ middle, width, height, earth }: Props) {
  const level = Math.min(lastLevel, Math.max(0, Math.round(Math.log2(earth / pixels))));
  const count = 2 ** level;
  const size = earth / count;
  const { x, y } = onMap(middle);
  const squares = (middle: number, length: number) => {
    const first = Math.floor(middle - length / size / 2);
    return Array.from({ length: Math.ceil(middle + length / size / 2) - first }, (_, at) => first + at);
  };
  return squares(y * count, height).flatMap((row) =>
    squares(x * count, width).map((column) => (
      <img
        key={`${level}/${column}/${row}`}
        className={styles.tile}
        src={mapService.tiles.replace("{z}", `${level}`).replace("{x}", `${column}`).replace("{y}", `${row}`)}
        alt=""
        loading="lazy"
        style={{ left: (column - x * count) * size, top: (row - y * count) * size, width: size, height: size }}
      />
    )),
  );
}
