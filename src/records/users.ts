/** Retail customer, corporate user, corporate administrator, the bank's own administrator. */
export type UserSegment = "RETAIL" | "CORP" | "CORPADMIN" | "ADMIN";
