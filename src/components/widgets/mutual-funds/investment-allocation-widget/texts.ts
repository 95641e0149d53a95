/*
 * Holds the heading above the distribution of the investments.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("investment-allocation-widget", { heading: "Investment Allocations" });
