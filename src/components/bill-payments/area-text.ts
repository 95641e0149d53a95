import type { BillerArea } from "@/records/billers";
import { nls } from "./quick-payments.texts";

/** A place by its name, else by its city, state and country: one phrase, whose parts must not be set apart in a page from right to left. */
export function areaText({ areaName, city = "", state, country }: BillerArea, beforeCountry = nls.labels.location): string {
  const join = (before: string, next: string | undefined, pattern: string) =>
    next ? (before && pattern.replace("{location}", () => before)) + next : before;
  return areaName || join(join(city, state, nls.labels.location), country, beforeCountry);
}
