import { bundle } from "@/resources/bundle";

export const nls = bundle("page-banner", {
  banking: "Banking Unprecedented",
  assurance: "Tips for Safe Internet Banking",
  login: "Login",
});
