import type { Parameter } from "./parameter-screen";

/** Who a wallet belongs to. */
export const holder: Parameter[] = [
  { name: "emailId", validator: "EMAIL" },
  { name: "mobileNo", validator: "MOBILE_NO" },
];
