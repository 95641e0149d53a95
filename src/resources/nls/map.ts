/*
 * Labels the map's zoom, search and circle. {text} repeats the search for which no place was
 * found.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("map", {
  map: "Map",
  resizeCircle: "Drag to resize the circle!",
  zoomIn: "Zoom in",
  zoomOut: "Zoom out",
  search: "Search for a place",
  noPlace: "No details available for input: {text}",
});
