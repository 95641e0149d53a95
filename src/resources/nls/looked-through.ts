import { bundle } from "@/resources/bundle";

/** The button that sends a reviewed request, if it isn't the generic one, and the notice that nothing has been deleted yet. */
export const nls = bundle("looked-through", { confirm: "Confirm", notDeleted: "Not deleted yet." });
