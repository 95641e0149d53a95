/*
 * Holds the add-on card step's own wording; its other labels come from related steps.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("card-addon", {
  addAnother: "Add another authorized user",
  sameAddress: "Lives at my address",
  address: "Address",
  ssnHelp: "Nine digits, with or without hyphens",
});
