/*
 * Holds the texts of the loan application cards; the bank's name is put into two of them when the
 * module loads.
 */
import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

export const nls = bundle("loan-film-strip", {
  header: "Loan Application",
  proceed: "Proceed",
  filmstripText: "Application Categories",
  business: `Grow your business with ${bank.name}!`,
  offer: `We at ${bank.name} offer you best business loans in the country, with complete transparency, minimal documentation and best interest rates.`,
});
