/*
 * Turns a flag into localized text; null reads as no.
 */
import { nls } from "@/resources/nls/generic";

export const yesNo = (value: boolean | null): string => (value ? nls.common.yes : nls.common.no);
