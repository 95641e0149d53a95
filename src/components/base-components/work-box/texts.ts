/*
 * Holds the label of the row with the sum.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("work-box", { total: "Total" });
