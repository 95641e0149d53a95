import { Component } from "@/framework/component";
import { screen } from "@/framework/screen";

/** Shows the branch and ATM locator on a page of its own. */
export default screen(
  () => ({}),
  () => <Component name="locator" family="atm-branch-locator" />,
);
