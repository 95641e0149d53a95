/*
 * Supplies the labels, hints and error messages for adding and editing a nominee. The rules for
 * postal code and phone number return entries of `errors` as their messages, so both depend on
 * these keys.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("bank-nominee", {
  modify: "Modify Nominee",
  new: "New Nominee",
  existing: "Existing Nominee",
  line3: "Address Line 3",
  bornHint: "Enter a date on or after 01-Jan-1900",
  town: "Town/City",
  zipHint: "Enter 6 digit Zip Code.",
  phone: "Phone Number",
  email: "Email Id",
  age: "Age",
  relation: "Guardian Relation",
  phoneHint: "Enter 10 Digit Mobile Number",
  errors: {
    zip: "Invalid Zip Code.",
    zipIndia: "Enter Zip Code of 6 digits.",
    zipElsewhere: "Enter Zip Code between 4 to 10 characters.",
    phoneStart: "Invalid mobile number. Mobile number should start with 9/8/7/6/5",
    phone: "Invalid phone number.",
    age: "Guardian cannot be a minor(age less than 18).",
  },
});
