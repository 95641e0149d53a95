/*
 * Provides the sample branches, whose ids other data uses to find a branch's name, as newDebitCard
 * does for an account's branchCode.
 */
import type { Branch as AppBranch } from "@/records/locations";
import { stored } from "../server/state";

export type Branch = Required<AppBranch>;

/**
 * The name is derived from the city, so Pune becomes "Pune Main Branch", and the country is the
 * same for all.
 */
const branch = (id: string, city: string, state: string, line1: string, zipCode: string): Branch => ({
  id,
  branchName: `${city} Main Branch`,
  branchAddress: { postalAddress: { line1, line2: "", city, state, country: "IN", zipCode } },
});

/** The bank's branches. An account's number begins with its branch's id. */
export const branches = stored(() => [
  branch("1001", "Pune", "MH", "12 Station Road", "411001"),
  branch("1002", "Kochi", "KL", "3 Harbour Street", "682001"),
  branch("1003", "Coimbatore", "TN", "40 Mill Road", "641018"),
  branch("1004", "Mumbai", "MH", "1 Fort Road", "400001"),
  branch("1005", "Delhi", "DL", "8 Ring Road", "110001"),
]);
