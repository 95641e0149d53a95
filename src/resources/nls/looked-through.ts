import { bundle } from "@/resources/bundle";

/** What sends a request that was looked through, where that isn't the generic word, and what hasn't happened before. */
export const nls = bundle("looked-through", { confirm: "Confirm", notDeleted: "Not deleted yet." });
