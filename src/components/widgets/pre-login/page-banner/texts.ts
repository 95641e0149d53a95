import { bundle } from "@/resources/bundle";

export const nls = bundle("page-banner", {
  /** Each word is shown as a sentence of its own, e.g. "Banking. Unprecedented." */
  banking: "Banking Unprecedented",
  assurance: "Tips for Safe Internet Banking",
  login: "Login",
});
