/*
 * Holds the texts for choosing and editing conditions, including the messages for an empty
 * selection and a missing description.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("contract-details", {
  labels: {
    condition: "Condition",
    description: "Description",
    contractsRequired: "Contracts Required",
    selectOne: "Select at least one condition to proceed",
    noneSelected: "Select at least one guarantee advice to proceed",
    invalidDescription: "Enter valid contract description",
    productFirst: "Choose a product first to see its conditions.",
  },
});
