import { Component } from "@/framework/component";
import { screen } from "@/framework/screen";

/** The locator as a page of its own. */
export default screen(
  () => ({}),
  () => <Component name="locator" family="atm-branch-locator" />,
);
