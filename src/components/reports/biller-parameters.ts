/*
 * Defines the biller's parameters for several reports. A rule returns false for a valid entry:
 * "AB_1" passes as `billerId`, "AB-1" doesn't.
 */
import type { Parameter } from "./parameter-screen";
import { nls } from "./parameters.texts";

export const biller: Parameter[] = [
  { name: "billerId", rule: (id) => !/^\w+$/.test(id.trim()) && nls.invalidBillerId },
  { name: "billerAccountNumber", rule: (number) => !/^[A-Z0-9]+$/i.test(number.trim()) && nls.invalidBillerAccount },
  { name: "billerName", rule: (name) => /[<>{}]/.test(name) && nls.invalidBillerName },
];
