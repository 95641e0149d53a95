import type { BillerArea } from "@/records/billers";
import { nls } from "./quick-payments.texts";

/**
 * Returns the name of a place or, if it has none, its city, state and country. It doesn't use `joinTexts`, as these form a single phrase,
 * whose parts must keep their order on a right-to-left page.
 */
export function areaText({ areaName, city = "", state, country }: BillerArea, beforeCountry = nls.labels.location): string {
  const join = (before: string, next: string | undefined, pattern: string) =>
    next ? (before && pattern.replace("{location}", () => before)) + next : before;
  return areaName || join(join(city, state, nls.labels.location), country, beforeCountry);
}
