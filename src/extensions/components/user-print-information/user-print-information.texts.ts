import { bundle } from "@/resources/bundle";

export const nls = bundle("extensions-user-print-information", {
  partyId: "Customer ID",
  noEmail: "Customer does not have a registered Email Id.",
  ways: { email: "Email", print: "Print" },
  printed: "Users",
  printedAt: "Printed",
});
