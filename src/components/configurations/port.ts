/*
 * Supplies the rules for a port field, with a range from 1 to 65535.
 */
import { getValidator } from "@/base-models/validations";

export const port = getValidator("NUMBERS", undefined, { type: "numberRange", options: { min: 1, max: 65_535 } });
