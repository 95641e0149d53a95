/*
 * Switches between two loan calculators. The navigation bar writes the chosen ID to menuSelection,
 * which selects the widget and is also its key, so React mounts a new widget on every switch
 * instead of reusing the old one.
 */
import { observable } from "mobx";
import { setwebhelpID } from "@/base-models/web-help";
import { Component } from "@/framework/component";
import { field } from "@/framework/elements/api/fields/field";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "./texts";

const menuOptions = [
  { id: "eligibility", label: nls.loanEligibility },
  { id: "calculate", label: nls.loanCalculator },
] as const;

/**
 * Derived from the menu, so that the default tab can only be one of its IDs. This needs the "as
 * const" above; without it, the type would be any string.
 */
type Option = (typeof menuOptions)[number]["id"];

const loanCalculations = ({ dashboard, params }: ComponentParams<{ defaultTab?: Option }>) =>
  observable({
    menuSelection: params.defaultTab ?? ("eligibility" as Option),
    opened() {
      setwebhelpID("loans-calculator");
    },
    // Gives the help back to the dashboard, or it would stay with the calculators after the page
    // is left.
    closed() {
      setwebhelpID(`${dashboard.application}-dashboard`);
    },
  });

/** The page gets its heading from the calculator that is shown. */
export default screen(loanCalculations, (vm) => (
  <NavBar label={nls.navBarDescription} options={menuOptions} {...field(vm, "menuSelection")}>
    <Component
      key={vm.menuSelection}
      name={vm.menuSelection === "calculate" ? "loan-calculator" : "loan-eligibility-calculator"}
      family="widgets/calculators"
    />
  </NavBar>
));
