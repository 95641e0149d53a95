import { bundle } from "@/framework/nls";

export const nls = bundle("public-home", {
  homePageTitle: "Welcome To {bank}",
});
