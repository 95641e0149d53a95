/*
 * Holds the heading of the term deposit page for companies.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("td-corporate-details", { header: "Term Deposit Details" });
