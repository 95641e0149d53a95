import { nls } from "@/resources/nls/sms-banking";

/** The languages that the bank answers in. */
export const locales = Object.entries(nls.events.locale).map(([value, label]) => ({ value, label }));
