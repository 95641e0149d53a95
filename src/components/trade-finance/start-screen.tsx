/*
 * Builds a screen that offers an empty form and, below it, one of two lists of saved records.
 * `chosen` is the key for everything in the lower part: it selects the texts and columns from
 * `lists`, the rows from the view model and the state with which the shelf reads a record. Opening
 * a row reads the full record first and then passes it to `begin`. `shelf.latest` links this
 * screen with the forms: saving sets it, and `opened` uses it up.
 */
import { Button } from "@mantine/core";
import type { ReactNode } from "react";
import { readThen } from "@/base-models/calls/read-then";
import { reading } from "@/base-models/calls/reading";
import type { DashboardContext } from "@/framework/dashboard-context";
import type { Column } from "@/framework/elements/api/display/columns";
import { field } from "@/framework/elements/api/fields/field";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { type Screen, screen, viewModel } from "@/framework/screen";
import type { DraftStore, ListedApplication, SavedState } from "@/records/trade-applications";
import type { TradeApplication } from "@/records/trade-finance";
import { SavedList } from "./saved-list";

interface List<Form> {
  label: string;
  columns: readonly Column<ListedApplication<Form>>[];
  searchFields: readonly (keyof ListedApplication<Form> & string)[];
  searchBy: string;
  empty: ReactNode;
}

interface Rules<Form extends TradeApplication> {
  heading: string;
  texts: Record<"initiate" | "initiateUsing" | "navBarDescription" | "template" | "drafts", string>;
  shelf: DraftStore<Form>;
  lists: Record<SavedState, List<Form>>;
  /** Opens the form, either empty or filled in from a saved record. */
  begin: (dashboard: DashboardContext, saved?: Form) => unknown;
}

/** Creates the screen on which an application is started: with an empty form, or from a template or draft. */
export const startScreen = <Form extends TradeApplication>({ heading, texts, shelf, lists, begin }: Rules<Form>): Screen =>
  screen(
    () => {
      // Forgets a save from before this view model existed, so that the screen starts with the
      // templates.
      shelf.latest = undefined;
      return viewModel({
        chosen: "TEMPLATE" as SavedState,
        TEMPLATE: reading(() => shelf.list("TEMPLATE")),
        DRAFT: reading(() => shelf.list("DRAFT")),
        opened() {
          // Shows the list that holds the record saved last: after a draft was saved, `latest` is
          // "DRAFT" and the drafts appear. Without a save, the present choice stays.
          this.chosen = shelf.latest ?? this.chosen;
          // Each save moves the choice just once. If the value stayed, the next opening would
          // override a list that the user has chosen since.
          shelf.latest = undefined;
        },
      });
    },
    (vm, dashboard) => (
      <>
        <Button size="md" onClick={() => begin(dashboard)}>
          {texts.initiate}
        </Button>
        <p>{texts.initiateUsing}</p>
        <NavBar
          label={texts.navBarDescription}
          options={[
            { id: "TEMPLATE", label: texts.template },
            { id: "DRAFT", label: texts.drafts },
          ]}
          {...field(vm, "chosen")}
        >
          <SavedList
            key={vm.chosen}
            {...lists[vm.chosen]}
            rows={vm[vm.chosen]}
            onOpen={(saved) =>
              readThen(
                () => shelf.read(vm.chosen, shelf.idOf(saved)!),
                (form) => begin(dashboard, form),
              )
            }
          />
        </NavBar>
      </>
    ),
    { heading, reads: ["TEMPLATE", "DRAFT"] },
  );
