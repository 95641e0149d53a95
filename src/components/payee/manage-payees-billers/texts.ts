/*
 * Holds the heading, field label and option for managing beneficiaries.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("manage-payees-billers", {
  header: "Manage Beneficiaries",
  labels: { manage: "Manage Whom", payees: "Beneficiaries" },
});
