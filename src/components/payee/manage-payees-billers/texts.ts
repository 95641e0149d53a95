import { bundle } from "@/framework/nls";

export const nls = bundle("manage-payees-billers", { header: "Manage Beneficiaries" });
