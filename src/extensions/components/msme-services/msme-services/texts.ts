/*
 * Holds the link labels for the business services and, under `about`, a sentence that describes
 * each of them.
 */
import { bundle } from "@/resources/bundle";

/**
 * The screen looks up each loan twice with the same key, as a label here and as a description in
 * `about`. A new loan needs both entries.
 */
export const nls = bundle("msmeServices", {
  header: "MSME Services",
  shishuMudra: "Apply for Shishu Mudra Loan",
  workingCapital: "Apply for Working Capital Limit",
  termLoan: "Apply for Term Loan",
  bankGuarantee: "Apply for Bank Guarantee",
  letterOfCredit: "Apply for Letter of Credit",
  packingCredit: "Apply for Packing Credit",
  gem: "GeM Portal",
  about: {
    shishuMudra: "A loan of up to ₹ 50,000 for a new business.",
    workingCapital: "Money for stock and bills until your customers pay.",
    termLoan: "Money for machines, vehicles or premises, paid back over years.",
    bankGuarantee: "The bank gives your business partners a guarantee on your behalf.",
    letterOfCredit: "The bank pays your supplier against shipping documents.",
    packingCredit: "Funds to produce and pack goods for export.",
    gem: "Sell to government offices on their own marketplace.",
  },
});
