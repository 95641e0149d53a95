import { bundle } from "@/resources/bundle";

export const nls = bundle("manage-payees-billers", { header: "Manage Beneficiaries" });
