/*
 * Supplies the headings for products and branches, and three checks for users of online banking:
 * the address, the lock and the last login time. The bank's name is put into the heading as the
 * module loads.
 */
import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

export const nls = bundle("product-home", {
  checkFor: {
    heading: `Check for these while using ${bank.name} Online banking channels`,
    one: "The address in your browser begins with https:// and matches the one in your bank's letters.",
    two: "Your browser shows a lock beside the address, and no warning.",
    three: "The last login time, shown once you log in, is correct.",
  },
  products: "Products",
  ATMAndBranch: "ATM & Branch",
});
