/*
 * Holds the wording for choosing limit packages by touch point. The placeholder {name} takes the
 * package in force.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("access-point-mapping", {
  selectLimitPackage: "Please select Limit Package",
  showInformation: "Information",
  internal: "Internal",
  external: "External",
  consolidated: "Global",
  inForce: "In force: {name}",
  none: "No limit packages have been assigned.",
});
