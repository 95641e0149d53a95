/*
 * Holds the English texts for initiating a collection, registered as one bundle; the bill search
 * and the look-up of letters take labels from it too.
 */
import { bundle } from "@/resources/bundle";

/**
 * The keys of `chargesBorneBy` and `paymentType` are codes rather than free names: a new
 * collection starts with "BYAPPLICANT", for example. That code reads "Drawer" because in a
 * collection the applicant is the party that is to be paid.
 */
export const nls = bundle("initiate-collection", {
  heading: {
    initiateCollection: "Initiate Collection",
    parties: "Collection Details",
    billDetails: "Bill Details",
    documents: "Documents",
    instructions: "Instructions",
    shipmentDetails: "Shipment Details",
    attachments: "Attachments",
    confirmCollection: "You initiated a request for Collection Initiation. Please review details before you confirm.",
  },
  labels: {
    customerRefNo: "Customer Reference Number",
    bankRefNo: "Bank Reference Number",
    draweeDetails: "Drawee Details",
    drawerDetails: "Drawer Details",
    draweeName: "Drawee Name",
    drawerName: "Drawer Name",
    collectingBankDetails: "Collecting Bank Details",
    swiftCode: "SWIFT Code",
    lcNumber: "LC Number",
    paymentDetails: "Payment Details",
    paymentType: "Payment Type",
    lcDetails: "LC Details",
    lcLinkage: "LC Linkage",
    continueInitiate: "Do you want to continue initiating Collection?",
    productFirst: "Choose a product first to see its documents and instructions.",
  },
  /** The party that pays the charges. */
  chargesBorneBy: {
    BYAPPLICANT: "Drawer",
    BYCOUNTERPARTY: "Drawee",
  },
  paymentType: {
    SIGHT: "Sight",
    USANCE: "Usance",
  },
});
