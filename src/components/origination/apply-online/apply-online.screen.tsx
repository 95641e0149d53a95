import { Component } from "@/framework/component";
import { childScreen, fromAddress } from "@/framework/screen";

/** The products that visitors choose from, for a customer's menu. */
export default fromAddress(
  {},
  childScreen(() => <Component name="bank-products" family="home" />),
  true,
);
