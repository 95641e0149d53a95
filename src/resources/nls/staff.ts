import { bundle } from "@/resources/bundle";

/** What the bank's administrators press at the end of what they maintain. */
export const nls = bundle("staff", { confirm: "Confirm" });
