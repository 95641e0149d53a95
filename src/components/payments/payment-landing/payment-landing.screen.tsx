import { Component } from "@/framework/component";
import { screen } from "@/framework/screen";
import { nls } from "../payments-action-card/texts";

/** The start page for payments, opened from the menu at the bottom of phones and by “More Payment Options”. */
export default screen(
  () => ({}),
  () => <Component name="payments-action-card" />,
  { heading: nls.payments.header },
);
