/*
 * Holds the wording of the equipment step: questions as labels, and hints for the empty fields
 * under `placeholders`.
 */
import { bundle } from "@/resources/bundle";

/**
 * The keys in `placeholders` repeat those of the labels, so a text field takes both by the same
 * name; the purchase date has no hint. `onlyNumber` is the year field's message for a number with
 * decimals.
 */
export const nls = bundle("equipment-details", {
  equipmentDetails: {
    description: "Please verify & update your equipment details.",
    machineryType: "Specify the type of machinery being purchased.",
    machineDetails: "Please provide additional details of the machinery",
    yearOfManufacture: "When was the machine manufactured?",
    onlyNumber: "Only Number is allowed",
    placeholders: {
      machineryType: "Enter Machinery Type",
      machineDetails: "Enter Machine Details",
      yearOfManufacture: "Year",
      manufacturer: "Enter Manufacturer Name",
      modelNumber: "Enter Manufacturer Model",
      purpose: "Enter Intended Use",
      assetValue: "Enter Asset Value",
      remarks: "Remarks",
    },
    purchaseDate: "When was the machinery purchased?",
    manufacturer: "Who has manufactured the machinery?",
    modelNumber: "What is the model number of the machinery?",
    purpose: "Specify the purpose for which the machinery is being purchased.",
    assetValue: "What is the total value of the machinery?",
    remarks: "Do you have any specific instructions for us?",
  },
});
