import { nls } from "./texts";

/** The languages that the bank answers in. */
export const locales = Object.entries(nls.events.locale).map(([value, label]) => ({ value, label }));
