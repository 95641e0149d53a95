/*
 * Offers a button for an empty application and, below it, the saved templates or drafts, one list
 * at a time. The view model holds which list is selected, and `letters.latest`, shared with other
 * screens through the model, can switch it when the screen is opened.
 */
import { Button } from "@mantine/core";
import { Component } from "@/framework/component";
import { field } from "@/framework/elements/api/fields/field";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls } from "../letter-of-credit-search.texts";
import { letters } from "../model";

const { navLabels } = nls;

/**
 * The keys serve as ids of the tabs, the values as names of the screens to load, so a new tab
 * needs an entry here and in `options`.
 */
const lists = { TEMPLATES: "template-list", DRAFTS: "draft-list" } as const;

/** Starts an application for a letter of credit: with an empty form, or from a template or draft. */
export default screen(
  ({ dashboard }: ComponentParams) => {
    // Dropped on creation, so that a value left over from earlier doesn't decide the first tab.
    letters.latest = undefined;
    return viewModel({
      menuSelection: "TEMPLATES" as keyof typeof lists,
      create: () => dashboard.loadComponent("initiate-lc"),
      opened() {
        // Adding an "S" turns the kind into the id of its tab: "DRAFT" becomes "DRAFTS". Without a
        // latest kind the selected tab stays.
        this.menuSelection = letters.latest ? `${letters.latest}S` : this.menuSelection;
        // Used up once read, or each later opening would override the tab the user has picked
        // since.
        letters.latest = undefined;
      },
    });
  },
  (vm) => (
    <>
      <Button size="md" onClick={vm.create}>
        {navLabels.initiateLC}
      </Button>
      <p>{navLabels.initiateUsing}</p>
      <NavBar
        label={navLabels.navBarDescription}
        options={[
          { id: "TEMPLATES", label: navLabels.template },
          { id: "DRAFTS", label: navLabels.drafts },
        ]}
        {...field(vm, "menuSelection")}
      >
        <Component key={vm.menuSelection} name={lists[vm.menuSelection]} family="letter-of-credit" />
      </NavBar>
    </>
  ),
  { heading: nls.heading.initiateLC },
);
