import { Component } from "@/framework/component";
import { fromAddress, screenOf } from "@/framework/screen";

/** The same choice that visitors have, from a customer's menu. */
export default fromAddress(
  {},
  screenOf(() => <Component name="bank-products" family="home" />),
  true,
);
