import { Component } from "@/framework/component";
import { screen } from "@/framework/screen";
import { nls } from "../payments-action-card/texts";

/** An overview of payments, opened by “More Payment Options” after a payment and, on phones, after a donation. */
export default screen(
  () => ({}),
  () => <Component name="payments-action-card" />,
  { heading: nls.payments.header },
);
