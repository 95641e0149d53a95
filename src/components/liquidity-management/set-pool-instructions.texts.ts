/*
 * Holds the English texts of the form for a pool's reallocation method.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("set-pool-instructions", {
  specification: "Specification",
  pleaseSelect: "Please Select",
  reallocationMethod: "Reallocation Method",
  update: "Update",
});
