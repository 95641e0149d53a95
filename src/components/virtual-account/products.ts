import { optionsOf } from "@/framework/elements/api/display/options";
import { nls } from "./virtual-account-search.texts";

/** The purposes of virtual accounts, as options. */
export const products = optionsOf(nls, ["REMIT", "EXPENSE", "POOL"]);
