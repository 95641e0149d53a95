import { optionsOf } from "@/framework/elements/api/display/options";
import { nls } from "./virtual-account-search.texts";

/** What virtual accounts are for. */
export const products = optionsOf(nls, ["REMIT", "EXPENSE", "POOL"]);
