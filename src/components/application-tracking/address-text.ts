import { joinTexts } from "@/base-models/formatters";
import { stateName } from "@/framework/elements/api/places/state-name";
import type { ApplicantAddress } from "@/records/applications";

/** Formats an applicant's address on one line. If something is collected at a branch, the branch's name comes first. */
export const addressText = ({ line1, line2, city, state, country = "", postalCode }: ApplicantAddress, branch?: string): string =>
  joinTexts([branch, line1, line2, [city, state && stateName(state, country), postalCode].filter(Boolean).join(" ")]);
