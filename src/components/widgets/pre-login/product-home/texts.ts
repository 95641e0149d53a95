import { bundle } from "@/resources/bundle";

export const nls = bundle("public-home", {
  homePageTitle: "Welcome To {bank}",
});
