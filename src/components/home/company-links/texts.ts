import { bundle } from "@/resources/bundle";

export const nls = bundle("company-links", {
  companyHeader: "Company",
  Home: "Home",
  helpHeader: "Helpful Links",
  helpSign: "Sign Up",
  locateABranch: "Locate a Branch",
  contactHeader: "Contact Us",
});
