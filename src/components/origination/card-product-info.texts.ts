/*
 * Holds the question whether the visitor already banks online here.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("card-product-info", {
  existingCustomer: "Already a customer banking online with us?",
});
