/*
 * Holds the texts of the wallet API test.
 */
import { bundle } from "@/resources/bundle";

/**
 * The flow derives its `Service` type from the keys of `services`, so they are codes as well as
 * names for labels.
 */
export const nls = bundle("wallet-api-test", {
  header: "Wallet API Test",
  service: "Service",
  services: { credit: "Credit a Wallet", debit: "Debit a Wallet", kyc: "Update KYC Data" },
  merchantId: "Merchant ID",
  externalReferenceNo: "External Reference Number",
  walletDetail: "Holder's Mobile Number",
  emailId: "Holder's Email",
  amount: "Amount",
  comments: "Comments",
  bbdpb: "Big billion day payback",
  iphone: "Item 6234",
});
