import { nls } from "./parameters.texts";

export const biller = [
  { name: "billerId", label: nls.billerId },
  { name: "billerAccountNumber", label: nls.billerAccount },
  { name: "billerName", label: nls.billerName },
];
