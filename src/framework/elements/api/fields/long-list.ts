import type { KeyboardEvent } from "react";
import { nls } from "@/resources/nls/form";

/** What a list that is searched by typing adds to the library's: Enter takes the first match, and never sends the form while the list is open. */
export const searched = {
  selectFirstOptionOnChange: true,
  onKeyDown(event: KeyboardEvent) {
    if (event.key === "Enter" && event.currentTarget.getAttribute("aria-expanded") === "true") event.preventDefault();
  },
};

/** Stands below the options that are shown where there are others. */
export const notShown = {
  value: "others",
  disabled: true,
  get label() {
    return nls.options.others;
  },
};
