import { joinTexts } from "@/base-models/formatters";
import { stateName } from "@/framework/elements/api/places/state-name";
import type { ApplicantAddress } from "@/records/applications";

/** An applicant's address on one line, after the branch where something waits for him. */
export const addressText = ({ line1, line2, city, state, country = "", postalCode }: ApplicantAddress, branch?: string): string =>
  joinTexts([branch, line1, line2, [city, state && stateName(state, country), postalCode].filter(Boolean).join(" ")]);
