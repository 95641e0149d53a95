import { optionsOf } from "@/framework/elements/api/display/options";
import { nls } from "./texts";

/** The languages that the bank answers in. */
export const locales = optionsOf(nls.events.locale);
