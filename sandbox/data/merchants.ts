/*
 * Supplies the sample merchants. One helper builds each record, deriving the account that receives
 * the money and the address of the payment page from the merchant's code and account type.
 */
import type { Merchant as AppMerchant } from "@/records/merchants";
import { stored } from "../server/state";

/** A business that customers pay from its own website, or by a code that it shows. */
export interface Merchant extends AppMerchant {
  accountType: "CSA" | "GL";
}

/**
 * Merchants of the same account type share one account: `NSDL` with `GL` gets 100300009002, while
 * `MER0001` falls back to `CSA` and gets 100300009001. The code goes into the path unescaped, so
 * it may only contain characters that are valid there, as in `/sandbox/portal/NSDL?from=bank`.
 */
const merchant = (merchantCode: string, merchantDescription: string, accountType: Merchant["accountType"] = "CSA"): Merchant => ({
  merchantCode,
  merchantDescription,
  accountType,
  accountId: accountType === "GL" ? "100300009002" : "100300009001",
  staticUrl: `/sandbox/portal/${merchantCode}?from=bank`,
});

export const merchants = stored(() => [
  merchant("MER0001", "Corner Bakery"),
  merchant("MER0002", "Riverside Books"),
  merchant("IRCTC", "Railway Tickets"),
  merchant("RJIO", "Mobile Recharges"),
  merchant("EMITRA", "State Services"),
  merchant("EIPO", "Share Issues"),
  merchant("IVL", "Loan Installments"),
  merchant("EMANDATE", "Monthly Collections"),
  merchant("WALLET", "Shops That Take Wallets"),
  merchant("GBM", "Tax Challans", "GL"),
  merchant("TOLV_KHAJANE", "State Treasury", "GL"),
  merchant("MAHGOVT", "Government of Maharashtra", "GL"),
  merchant("TOLV_UPCT", "Commercial Taxes, Uttar Pradesh", "GL"),
  merchant("MH-CST", "Sales Tax, Maharashtra", "GL"),
  merchant("KSBCL", "Beverages Corporation", "GL"),
  merchant("NSDL", "Direct Taxes", "GL"),
  merchant("DVAT", "Trade and Taxes, Delhi", "GL"),
  merchant("KARVAT", "Commercial Taxes, Karnataka", "GL"),
  merchant("ICEGATE", "Customs Duty", "GL"),
  merchant("PCSMGL", "Port Trust", "GL"),
]);
