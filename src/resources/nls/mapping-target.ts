/*
 * Supplies the texts for choosing what a mapping applies to, and the value that goes with it.
 */
import { bundle } from "@/resources/bundle";

/**
 * Names in types can differ from their codes: ROLE reads "User Type" and BANK reads "Entity", so a
 * code can't simply be shown as it is.
 */
export const nls = bundle("mapping-target", {
  mappingType: "Mapping Type",
  selectMapping: "Select Mapping Type",
  types: { USER: "User", PARTY: "Party", SEGMENT: "Segment", ROLE: "User Type", BANK: "Entity" },
  value: "Mapping Value",
  noValue: "Enter Mapping Value",
  incomplete: "Please select valid parameters to continue",
  partySearch: "Party Search",
  party: "{name} ({partyid})",
  userType: "User Type",
  segment: "Segment",
  selectSegment: "Select Segment",
  entity: "Entity",
  invalidUser: "Invalid User",
});
