/*
 * Holds the texts of the mapping form; `brandChoice` turns into, for example, "Evening - 2".
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("create-mapping", {
  heading: "Create Mapping",
  brand: "Brand",
  selectBrand: "Select Brand",
  brandChoice: "{brandName} - {brandId}",
  noBrand: "No brand exists for mapping. Please create a brand and then try again.",
});
