import { Component } from "@/framework/component";
import { fromAddress, screenOf } from "@/framework/screen";

/** The products that visitors choose from, for a customer's menu. */
export default fromAddress(
  {},
  screenOf(() => <Component name="bank-products" family="home" />),
  true,
);
