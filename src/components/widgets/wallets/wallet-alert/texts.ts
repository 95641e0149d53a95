/*
 * Holds the heading and the empty message of the requests list.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("wallet-alert", { requests: "Requests for Money", none: "You have no money requests." });
