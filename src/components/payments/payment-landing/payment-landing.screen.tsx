import { Component } from "@/framework/component";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "../payments-action-card/texts";

/** Where phones begin with payments, and what "More Payment Options" leads to. */
export default screen(
  ({ dashboard }: ComponentParams) => ({
    opened() {
      dashboard.headerName = nls.payments.header;
    },
  }),
  () => <Component name="payments-action-card" />,
);
