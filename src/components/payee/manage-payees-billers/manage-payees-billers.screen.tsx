import { Component } from "@/framework/component";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "./texts";

/** Where the user looks after those that are paid. */
export default screen(
  ({ dashboard }: ComponentParams) => ({
    opened() {
      dashboard.headerName = nls.header;
    },
  }),
  () => <Component name="payments-payee-list" />,
);
