import { bundle } from "@/framework/nls";

export const nls = bundle("payee-sub-list", { newAccount: "Add Account" });
