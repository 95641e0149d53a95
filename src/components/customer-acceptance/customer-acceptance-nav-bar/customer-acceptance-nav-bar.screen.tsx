import { NamedComponent } from "@/framework/component";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { findComponent } from "@/framework/registry";
import { screen, viewModel } from "@/framework/screen";
import { nls } from "../discrepancies.texts";

const { navLabels } = nls;

/** What can be answered, by the component that lists it. */
const lists = [
  { id: "bill-discrepancies", label: navLabels.discrepancies },
  { id: "export-lc-amendments", label: navLabels.amendment },
];

/** What the bank waits for a company's answer to. */
export default screen(
  () => viewModel({ chosen: "" }),
  (vm) => {
    const offered = lists.filter(({ id }) => findComponent(id));
    const shown = vm.chosen || offered[0]!.id;
    return (
      <>
        <p>{navLabels.acceptance}</p>
        <NavBar
          label={navLabels.navBarDescription}
          options={offered}
          value={shown}
          onChange={(id) => {
            vm.chosen = id;
          }}
        >
          <NamedComponent key={shown} name={shown} />
        </NavBar>
      </>
    );
  },
  { heading: nls.heading.customerAcceptance },
);
