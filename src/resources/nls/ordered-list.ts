/*
 * Labels the moves of an item within a list, where {name} says which item, and the text for an
 * empty list.
 */
import { bundle } from "../bundle";

export const nls = bundle("ordered-list", {
  up: "Move {name} up",
  down: "Move {name} down",
  empty: "Nothing here yet",
});
