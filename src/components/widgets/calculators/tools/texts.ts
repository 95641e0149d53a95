/*
 * Holds the English heading and link labels for the screen with the tools.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("tools", {
  tools: {
    labels: {
      heading: "Tools",
      forex: "Forex Rate Converter",
      inquiries: "Inquiries",
      loan: "Loan Rate Calculator",
      deposits: "Deposits Calculator",
      serviceRequests: "Service Requests",
    },
  },
});
