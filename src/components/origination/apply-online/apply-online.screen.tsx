import { Component } from "@/framework/component";
import { childScreen, fromAddress } from "@/framework/screen";

/** The product catalogue of the public page, for the menu of signed-in customers. */
export default fromAddress(
  {},
  childScreen(() => <Component name="bank-products" family="home" />),
  true,
);
