/*
 * Holds the texts of the relationship mapping.
 */
import { bundle } from "@/resources/bundle";

/**
 * The names in braces must match the keys that are passed to `format`, e.g. "Guardian" and "GUA"
 * give "Guardian (GUA)".
 */
export const nls = bundle("relationship-mapping", {
  relationshipMappingMaintenance: "Relationship Mapping Maintenance",
  reviewHeader: "You initiated a request for Relationship Mapping. Please review details before you confirm!",
  relationshipMappingDescription: "{relationshipDescrip} ({relationshipId})",
  relationshipId: "Relationship Name and ID",
  relationshipDescription: "Relationship Description",
  mapRelationship: "Map Relationship",
  relationsipMappingTable: "Relationship Mapping Maintenance Table",
  hostCode: "Enter a valid host relationship code",
});
