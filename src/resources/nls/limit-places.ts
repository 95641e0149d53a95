/*
 * Supplies a single label, "Global", under the bundle name "limit-places".
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("limit-places", { global: "Global" });
