/*
 * Holds the headings, labels and banners for the details of a payee under review. `SWI`, `NAC` and
 * `SPE` are looked up by the network of an international payee, so these keys have to equal the
 * stored values; the label would be undefined otherwise. The review fills `{place}` in `scheduled`
 * with the menu's name for the scheduled payments, so the placeholder has to keep its name.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("payee-review", {
  kinds: { INTERNAL: "Internal", DOMESTIC: "Domestic", INTERNATIONAL: "International" },
  scheduled: "Payments to this beneficiary are scheduled. Please check them under {place} after this change.",
  payVia: "Pay Via",
  ifscCode: "IFSC Code",
  SWI: "SWIFT Code",
  NAC: "National Clearing Code (NCC)",
  SPE: "Bank Details",
  bankDetails: "Bank Details",
  beneficiaryAddress: "Beneficiary Address",
  internalPayee: {
    header: "Internal Beneficiary Details",
    create: "You have initiated a request for Internal Bank Account Beneficiary. Please review details before you confirm!",
    edit: "You have initiated a request to Edit Internal Bank Account Beneficiary. Please review the details before you confirm!",
  },
  domesticPayee: {
    header: "Domestic Beneficiary Details",
    create: "You have initiated a request for Domestic Bank Account Beneficiary. Please review details before you confirm!",
    edit: "You have initiated a request to Edit Domestic Bank Account Beneficiary. Please review details before you confirm!",
  },
  domesticDraft: "Domestic Demand Draft Details",
  internationalDraft: "International Demand Draft Details",
  draftFavouring: "Draft Favouring",
  deliverTo: "Deliver Draft to",
  internationalPayee: { header: "International Beneficiary Details" },
});
