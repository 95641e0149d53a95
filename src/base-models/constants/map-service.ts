/**
 * Where an installation gets the pictures of its maps ("https://…/{z}/{x}/{y}.png"), the positions of places ("https://…?q={text}", answered
 * as GeoJSON), and how far it is to them by road ("https://…/{places}"). Without them a map shows the bank's places on a plain ground, and
 * distances are those of a bird.
 */
export const mapService = {
  tiles: import.meta.env.VITE_MAP_TILES ?? "",
  search: import.meta.env.VITE_MAP_SEARCH ?? "",
  distances: import.meta.env.VITE_MAP_DISTANCES ?? "",
};
