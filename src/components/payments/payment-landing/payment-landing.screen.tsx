import { Component } from "@/framework/component";
import { screen } from "@/framework/screen";
import { nls } from "../payments-action-card/texts";

/** Where phones begin with payments, and what "More Payment Options" leads to. */
export default screen(
  () => ({}),
  () => <Component name="payments-action-card" />,
  { heading: nls.payments.header },
);
