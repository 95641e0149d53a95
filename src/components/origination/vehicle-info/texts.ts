/*
 * Holds the English texts of the vehicle step: labels and hints at the top level, and the errors
 * of its fields under `messages`. Names in braces are filled in by the form through `format`, so a
 * placeholder has to match the property passed there, as `yearPolicy` does.
 */
import { bundle } from "@/resources/bundle";

/**
 * Some keys exist twice with different roles: `mileage` is the field's label, whereas
 * `messages.mileage` is the error when it's left empty. `notFound` is also compared with open
 * messages to close them.
 */
export const nls = bundle("vehicle-info", {
  vehicleMsg: "Please specify details of the vehicle you are purchasing",
  vehicleAge: "New or Used",
  new: "New",
  used: "Used",
  vehicleType: "Vehicle Type",
  vehiclemake: "Make",
  vehicleModel: "Model",
  /** Where the list lacks it. */
  otherModel: "Name of the Model",
  year: "Year",
  yearMsg: "Should be under {yearPolicy} years old",
  vehicleIdNumber: "Vehicle Identification Number",
  lookup: "Lookup Vehicle",
  notFound: "No vehicle was found by this number. Please enter its details.",
  mileage: "Mileage",
  mileageMsg: "Should not be more than {mileagePolicy}",
  estValue: "Estimated Value",
  bankEstimate: "The Bank's Estimate",
  registrationState: "Registration State",
  ownershipType: "Vehicle Ownership",
  owner: "Owner",
  single: "Single",
  joint: "Joint",
  vehicleNumRequirement:
    "A 17 character identifier unique to each vehicle. The Vehicle Identification Number (VIN) can be found on the lower-left corner of the dashboard or instrument panel.",
  mileageRequirement: "The total distance covered by the vehicle in miles",
  messages: {
    vehicleModel: "Please select vehicle Model",
    vehicleModelOther: "Please enter vehicle Model",
    mileage: "Please enter mileage",
    invalidMileage: "Please enter valid mileage",
    vehicleMake: "Please enter vehicle Make",
    vehicleNumError: "Please provide vehicle identification number in order to lookup vehicle information.",
    invalidVin: "Invalid Vehicle Identification Number",
  },
});
