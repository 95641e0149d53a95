/*
 * Supplies the labels and error messages for entering an address or choosing a branch.
 */
import { bundle } from "@/resources/bundle";

/**
 * The group "address" has a key "other", which bundle also takes as a sign of plural forms. It is
 * still treated as an ordinary group if its translation has further keys, such as "branch".
 */
export const nls = bundle("address", {
  deliveryLocation: "Delivery Location",
  country: "Country",
  state: "State",
  city: "City",
  branch: "Branch",
  zipCode: "Zip Code",
  address1: "Address Line 1",
  address2: "Address Line 2",
  address3: "Address Line 3",
  address4: "Address Line 4",
  address: { branch: "Branch Near Me", address: "My Address", other: "Other Address", addressType: "Address Type" },
  messages: {
    country: "Please select a country",
    state: "Please select a state",
    city: "Please enter a valid city",
    zipcode: "Please enter a valid zip code",
    address: "Please enter valid address details",
    selectAddress: "Please Select Address",
    selectCity: "Please Select City",
    selectBranch: "Please Select Branch",
    branch: "Please select a valid branch",
    emptyAddress: "Selected address is not available",
  },
});
