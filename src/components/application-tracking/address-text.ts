import { stateName } from "@/framework/elements/api/places/state-name";
import { comma } from "@/resources/nls/formats";
import type { Address } from "./tracked";

/** An applicant's address on one line, after the branch where something waits for him. */
export const addressText = ({ line1, line2, city, state, country = "", postalCode }: Address, branch?: string): string =>
  [branch, line1, line2, [city, state && stateName(state, country), postalCode].filter(Boolean).join(" ")].filter(Boolean).join(comma);
