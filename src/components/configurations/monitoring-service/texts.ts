/*
 * Registers the labels for the fields of a monitored request, read as `nls`.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("monitoring-service", {
  propertyDetails: "Property Details",
  className: "Class Name",
  methodName: "Method Name",
  interpreter: "Interpreter",
  monitor: "Monitor",
  nesting: "Nesting",
  ofType: "Of Type",
});
