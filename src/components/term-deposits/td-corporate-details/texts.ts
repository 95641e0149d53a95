import { bundle } from "@/framework/nls";

export const nls = bundle("td-corporate-details", { header: "Term Deposit Details" });
