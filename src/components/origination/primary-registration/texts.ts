/*
 * Holds the English labels and error messages for the step with personal details, with the
 * messages grouped separately because person-fields picks them out as one object.
 */
import { bundle } from "@/resources/bundle";

/**
 * The label's key is noOfDependents, while the property of the data is noOfDependants; search for
 * both spellings when changing either.
 */
export const nls = bundle("primary-registration", {
  salutation: "Salutation",
  others: "Other Salutation",
  firstName: "First Name",
  middleName: "Middle Name",
  lastName: "Last Name",
  dateOfBirth: "Date of Birth",
  gender: "Gender",
  maritalStatus: "Marital Status",
  noOfDependents: "Number of Dependents",
  countryOfCitizenship: "Country of Citizenship",
  email: "Email",
  citizenshipRequirement: "Your nationality is required to determine product eligibility.",
  messages: {
    salutation: "Please select a salutation",
    others: "Please select other salutation",
    firstName: "Please enter a valid first name",
    lastName: "Please enter a valid last name",
    dob: "Please enter a valid date of birth",
    maritalStatus: "Please select a marital status",
    dependents: "Please select the number of dependants",
    citizenship: "Please select your country of citizenship",
  },
});
