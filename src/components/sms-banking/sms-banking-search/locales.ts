import { optionsOf } from "@/framework/elements/api/display/options";
import { nls } from "./texts";

/** The languages in which the bank replies. */
export const locales = optionsOf(nls.events.locale);
