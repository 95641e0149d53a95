import { bundle } from "@/resources/bundle";
import { nls as standard } from "@/resources/nls/generic";

const own = bundle("bank-generic", { confirm: "Confirm" });

/** The generic texts as the bank words them. */
export const nls = { ...standard, common: { ...standard.common, ...own } };
