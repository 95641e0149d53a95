/*
 * Supplies the label for the card issuer's field through `bundle`.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("card-balance-transfer-input", {
  cardIssuerName: "Card Issuer Name",
});
