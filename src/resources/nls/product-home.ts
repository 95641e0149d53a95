import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

export const nls = bundle("product-home", {
  checkFor: {
    heading: `Check for these while using ${bank.name} Online banking channels`,
    one: "The address in your browser begins with https:// and is the one that your bank's letters give.",
    two: "Your browser shows a lock beside the address, and no warning.",
    three: "The time of your last login, which you see once you are in, is right.",
  },
  products: "Products",
  ATMAndBranch: "ATM & Branch",
});
