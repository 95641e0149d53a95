/*
 * Holds the labels that the collateral step shares between its fields and its review rows.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("collateral-info", {
  category: "Category",
  vehicleMakeType: "Vehicle Make Type",
  vehicleModel: "Vehicle Model",
  vehicleYear: "Vehicle Year",
  ownerEstimatedValue: "Estimated Value",
  registrationNumber: "Registration Number",
  vehicleIdentificationNumber: "Vehicle Identification Number",
  description: "Description",
});
