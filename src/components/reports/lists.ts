/*
 * Loads the choices that report screens offer in their select fields. Records are turned into
 * pairs of value and label: the value is what the request contains, the label what the user reads.
 */
import { enumeration } from "@/base-models/calls/enumeration";
import { bidi } from "@/base-models/formatters";
import type { Option } from "@/framework/elements/api/display/options";
import { searchMerchants } from "@/records/merchants";
import { fetchTouchPoints } from "@/records/touch-points";

/** The touch points, as options for a report. */
export const touchPoints = async (): Promise<readonly Option[]> =>
  (await fetchTouchPoints()).map(({ id: value, description: label }) => ({ value, label }));

/**
 * The code is part of the label, so merchants with the same description can be told apart.
 */
export const merchants = async (): Promise<readonly Option[]> =>
  (await searchMerchants()).map(({ merchantCode: value, merchantDescription }) => ({
    value,
    label: bidi`${value} - ${merchantDescription}`,
  }));

export const kycStatuses = () => enumeration("walletKYCStatusTypes");
export const transactionTypes = () => enumeration("transactionType");
