/*
 * Holds the English texts for a list of term deposits; names in braces, such as `{maturityDate}`,
 * are placeholders that a rewording has to keep.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("td-list", {
  cardDetails: {
    currentBalance: "Current Balance",
    jointAccount: "Joint Account",
    rate: "@{rate}",
    maturing: "Maturing {maturityDate}",
    closedDeposits: "Closed Deposits",
    ISL: "Islamic",
    CON: "Conventional",
    title: "Term Deposits",
    none: "You do not have any deposits with us.",
    noClosed: "No Closed Deposits",
  },
});
