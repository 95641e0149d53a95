import { bundle } from "@/resources/bundle";

export const nls = bundle("page-banner", {
  /** Each word is a sentence of its own. */
  banking: "Banking Unprecedented",
  assurance: "Tips for Safe Internet Banking",
  login: "Login",
});
