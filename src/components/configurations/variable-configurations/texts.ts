/*
 * Adds the two labels that the shared property texts don't have.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("variable-configuration", { environmentId: "Environment Id", propertyComments: "Property Comments" });
