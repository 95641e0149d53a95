import { bundle } from "@/resources/bundle";

/** Shown in place of an amount that the app doesn't know. */
export const nls = bundle("bank-limits", { firstDay: "a smaller amount" });
