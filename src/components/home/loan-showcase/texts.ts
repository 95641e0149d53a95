/*
 * Texts of the section that leads to the bank's products.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("loan-showcase", {
  header: "Get instance loan with in principle approval.",
  viewProducts: "View Products",
});
