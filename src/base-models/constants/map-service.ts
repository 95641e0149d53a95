/**
 * The services for maps, which each installation configures: pictures ("https://…/{z}/{x}/{y}.png"), a search for positions that returns
 * GeoJSON ("https://…?q={text}"), and distances by road ("https://…/{places}"). Without them, maps show the bank's places on a plain
 * background, and distances are as the crow flies.
 */
export const mapService = {
  tiles: import.meta.env.VITE_MAP_TILES ?? "",
  search: import.meta.env.VITE_MAP_SEARCH ?? "",
  distances: import.meta.env.VITE_MAP_DISTANCES ?? "",
};
