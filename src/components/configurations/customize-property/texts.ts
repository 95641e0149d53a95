/*
 * Holds the texts of the form that creates a property, including the choices for its type and
 * validator.
 */
import { bundle } from "@/resources/bundle";

/**
 * The keys of `types` and `validators` are values as well as names: the screen compares the type
 * with "TEXT", "FLAG" and "URL", and passes the validator's key to `getValidator`.
 */
export const nls = bundle("customize-property", {
  header: "Create Property",
  propertyId: "Property Id",
  propertyValue: "Property Value",
  type: "Type",
  types: { TEXT: "Text", FLAG: "Yes or No", URL: "URL" },
  selectType: "Please select Type",
  title: "Title",
  required: "Required",
  validator: "Validator",
  validators: {
    ALPHANUMERIC_WITH_SPACE: "Letters, digits and spaces",
    NUMBERS: "Digits",
    EMAIL: "Email address",
    MOBILE_NO: "Mobile number",
  },
  selectValidator: "Please select a validator",
  minLength: "min length",
  maxLength: "max length",
  defaultValue: "Default Value",
  test: "Test",
  validate: "Validate",
  invalid: "Value not in the format specified in Validator field",
  valid: "The value has this format.",
  save: "Save",
  confirmation: "Confirmation",
});
