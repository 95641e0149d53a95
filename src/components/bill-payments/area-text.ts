import { format } from "@/framework/base-models/formatters";
import type { Area } from "./billers";
import { nls } from "./quick-payments.texts";

/** A place by its name, else by its city, state and country. */
export function areaText({ areaName, city = "", state, country }: Area, beforeCountry = nls.labels.location): string {
  const join = (before: string, next: string | undefined, pattern: string) =>
    next ? (before && format(pattern, { location: before })) + next : before;
  return areaName || join(join(city, state, nls.labels.location), country, beforeCountry);
}
