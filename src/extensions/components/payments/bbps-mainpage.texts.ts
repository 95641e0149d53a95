/*
 * Holds the link labels and the redirection questions for the page of bill and tax payments.
 */
import { bundle } from "@/resources/bundle";

/**
 * The bundle nests its texts under bbps, and the access at the end removes that level, so
 * importers read nls.ok directly.
 */
export const nls = bundle("bbps-mainpage", {
  bbps: {
    bbpsHeader: "Bill Payments",
    clickHereBBPS: "Click here for BBPS",
    clickHereBillDesk: "Click here to go to the Biller Service",
    clickHereTaxPay: "Click here to go to Tax Payment Page",
    clickHereTaxChallan: "Direct Tax/Reg-Regenerate Tax Challan",
    ok: "YES",
    cancel: "Cancel",
    popupMessage: "You will be redirected to BBPS site. Do you want to continue?",
    popupMessageBillDesk: "You will be redirected to Bill Desk site. Do you want to continue?",
    popupMessageTaxPay: "You will be redirected to Tax Payment Page. Do you want to continue?",
    popupMessageTaxChallan: "You will be redirected to Direct Tax/Reg-Regenerate Tax Challan page. Do you want to continue?",
  },
}).bbps;
