/*
 * Holds the texts of the donations to two relief funds. `army` and `pm` have the same four keys,
 * so that one form can be given either block, as the flow for `pm` does. The other texts don't
 * depend on the fund.
 */
import { bundle } from "@/resources/bundle";

/**
 * Has to stand above the bundle, which calls it while it's being built. `review("PM")` gives "You
 * initiated a request for PM Relief Fund Transfer. …".
 */
const review = (fund: string) => `You initiated a request for ${fund} Relief Fund Transfer. Please review details before you confirm!`;

export const nls = bundle("relief-fund", {
  army: { heading: "Donation to Army Welfare Fund", fund: "Army Welfare Fund", transaction: "Army Relief Payment", review: review("Army") },
  pm: { heading: "Donate to PM Cares", fund: "PM CARES Fund", transaction: "PM Relief Payment", review: review("PM") },
  note: "Note: Formal Receipt for claiming Income Tax Exemption will be dispatched by the PM office at the address given above.",
  transfer: "Transfer",
  now: "Now",
  customerDetails: "Customer Details",
  bankDetails: "Bank Details",
  nameMissing: "Customer Name is Mandatory. Please Contact Branch for further details",
  phoneMissing: "Please enter a mobile or a phone number.",
  special: "Special characters are not allowed",
  letters: "Only Alphabets are allowed and lessthan 35 characters",
  digits: "Only Numbers are allowed and less than 15 characters",
  labels: {
    to: "Transfer To :",
    name: "Name",
    line1: "Address Line 1",
    line2: "Address Line 2",
    city: "City",
    state: "State",
    country: "Country",
    email: "Email Id",
    mobile: "Mobile Number",
    phone: "Phone Number",
    pan: "Pan Card",
    account: "Source Account",
    from: "Transfer From",
    when: "Transfer When",
    branch: "Branch Address",
    amount: "Amount",
    purpose: "Purpose",
  },
});
