/**
 * Where an installation gets the pictures of its maps ("https://…/{z}/{x}/{y}.png") and the positions of places ("https://…?q={text}",
 * answered as GeoJSON). Without them a map shows the bank's places on a plain ground.
 */
export const mapService = {
  tiles: import.meta.env.VITE_MAP_TILES ?? "",
  search: import.meta.env.VITE_MAP_SEARCH ?? "",
};
