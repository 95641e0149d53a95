import { Component } from "@/framework/component";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

/** Where the user looks after those that are paid. */
export default screen(
  () => ({}),
  () => <Component name="payments-payee-list" />,
  { heading: nls.header },
);
