/*
 * Names the beneficiary page, its limits section and its limits button.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("payee-view-edit", { header: "Beneficiary Details", limits: "Set up Beneficiary Limits" });
