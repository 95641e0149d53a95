/*
 * Holds the wording of the assets step, which `holdingsSegment` receives as a whole.
 */
import { bundle } from "@/resources/bundle";

/**
 * The names in braces, such as `{index}` and `{min}`, are slots for values and have to stay
 * unchanged when the wording around them does.
 */
export const nls = bundle("current-assets-info", {
  all: "Assets",
  none: "No Assets added",
  one: "Asset {index}",
  add: "Add an Asset",
  another: "Add another Asset",
  primary: "Primary Asset",
  additional: "Additional Asset",
  tooLittle: "Please enter a percentage greater than {min}",
  tooLarge: "Please enter a percentage less than {max}",
  type: "Type of Asset",
  missingType: "Please select a valid asset type",
  types: { CASH: "Cash", RECEIVABLES: "Receivables", INVENTORY: "Inventory", SECURITIES: "Securities", PROPERTY: "Property" },
  value: "Value (Currency)",
  share: "Share of Asset (%)",
  missingShare: "Please provide a valid share of asset %",
});
