import type { Parameter } from "./parameter-screen";

/** Parameters that identify a wallet's holder. */
export const holder: Parameter[] = [
  { name: "emailId", validator: "EMAIL" },
  { name: "mobileNo", validator: "MOBILE_NO" },
];
