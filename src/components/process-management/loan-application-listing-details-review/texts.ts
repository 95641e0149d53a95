/*
 * The heading of the screen that shows an application's contents.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("loan-application-listing-details-review", { heading: "Loan Application Summary" });
