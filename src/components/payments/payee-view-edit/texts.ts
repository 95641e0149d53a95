import { bundle } from "@/framework/nls";

export const nls = bundle("payee-view-edit", { header: "Beneficiary Details", limits: "Set up Beneficiary Limits" });
