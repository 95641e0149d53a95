/*
 * Turns a registration into labelled rows for display above the form.
 */
import { optionsOf } from "@/framework/elements/api/display/options";
import type { Row } from "@/framework/elements/api/display/rows";
import type { MobileBanking } from "@/records/mobile-banking";
import { nls } from "../mobilebankingregistration.texts";

const { mobreg: labels, states } = nls;

/**
 * Pairs the status codes with their names, so that the row for "ACTIVE" can read "Active". A new
 * status needs an entry in `states` before it can be shown by name.
 */
const names = optionsOf(states);

export const registrationRows = (registration: MobileBanking): Row[] => [
  { label: labels.customerId, value: registration.customerId },
  { label: labels.status, value: registration.status, options: names },
  { label: labels.primaryacntnum, value: registration.primaryAccount },
  { label: labels.secndryactnum, value: registration.secondaryAccount },
  { label: labels.mobilenum, value: registration.mobileNumber },
  { label: labels.dateofregistration, value: registration.dateOfRegistration },
];
