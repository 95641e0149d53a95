/*
 * Holds the texts for the fields of a domestic account.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("domestic-payee", {
  payments: { domestic: { accountType: "Beneficiary Account Type", payVia: "Pay Via", invalidCode: "Invalid IFSC code" } },
});
