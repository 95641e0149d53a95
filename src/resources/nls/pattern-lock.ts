/*
 * Labels the dots of a lock pattern by number, so 5 gives "Dot 5".
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("pattern-lock", { dot: "Dot {number}" });
