/**
 * Relative service addresses for maintaining merchants; update, delete and read share this single
 * address.
 */
const merchant = "payments/merchants/{merchantCode}";

export const URL = {
  CREATE_MERCHANT: "payments/merchants",
  LIST_MERCHANT: "payments/merchants",
  UPDATE_MERCHANT: merchant,
  DELETE_MERCHANT: merchant,
  GET_MERCHANT: merchant,
  GET_BRANCHES: "locations/country/all/city/all/branchCode",
} as const;
