/*
 * Holds the texts of the demand draft beneficiary form and its reviews. The keys of `types` are
 * more than labels: the form turns them into options, and the chosen key, DOM or INT, is stored in
 * the draft and compared there, so they must match its type.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("demand-draft-payee", {
  addHeader: "Add Beneficiary",
  draftType: "Draft Type",
  draftFavouring: "Draft Favouring",
  payAtCity: "Draft Payable at City",
  payAtCountry: "Draft Payable at Country",
  deliverTo: "Deliver Draft to",
  types: { DOM: "Domestic", INT: "International" },
  domestic: {
    create: "You have initiated a request for Domestic Demand Draft Beneficiary. Please review details before you confirm!",
    edit: "You have initiated a request to Edit Domestic Demand Draft Beneficiary. Please review details before you confirm!",
  },
  international: {
    create: "You have initiated a request for International Demand Draft Beneficiary. Please review details before you confirm!",
    edit: "You have initiated a request to Edit International Demand Draft Beneficiary. Please review details before you confirm!",
  },
  invalidCity: "Please enter valid city name",
});
