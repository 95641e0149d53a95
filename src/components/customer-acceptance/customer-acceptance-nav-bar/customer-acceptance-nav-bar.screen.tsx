/*
 * Shows a bar with two choices and, below it, the screen that belongs to the current one. The
 * options' IDs are also the component names to load, so an ID can't be changed without the
 * screen's name. Because the name is the key too, a new choice mounts a fresh component.
 */
import { Component } from "@/framework/component";
import { field } from "@/framework/elements/api/fields/field";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { screen, viewModel } from "@/framework/screen";
import { nls } from "../discrepancies.texts";

const { navLabels } = nls;

/** Lists what a company accepts or rejects: discrepancies in bills, and amendments of export letters of credit. */
export default screen(
  () => viewModel({ chosen: "bill-discrepancies" as "bill-discrepancies" | "export-lc-amendments" }),
  (vm) => (
    <>
      <p>{navLabels.acceptance}</p>
      <NavBar
        label={navLabels.navBarDescription}
        options={[
          { id: "bill-discrepancies", label: navLabels.discrepancies },
          { id: "export-lc-amendments", label: navLabels.amendment },
        ]}
        {...field(vm, "chosen")}
      >
        <Component key={vm.chosen} name={vm.chosen} />
      </NavBar>
    </>
  ),
  { heading: nls.heading.customerAcceptance },
);
