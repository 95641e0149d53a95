import { stored } from "../server/state";

/** Somebody whom customers pay from the merchant's own pages, or by a code that he shows. */
export interface Merchant {
  merchantCode: string;
  merchantDescription: string;
  accountType: "CSA" | "GL";
  accountId: string;
  /** Where a customer comes back to after a payment: always the same page, or one for each payment. */
  staticUrl: string;
  dynamicUrl?: string;
}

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
  merchant("EMITRA", "State Services"),
  merchant("KHAJANE", "State Treasury", "GL"),
  merchant("KSBCL", "Beverages Corporation", "GL"),
  merchant("DELHIVAT", "Department of Trade and Taxes", "GL"),
  merchant("NSDL", "Direct Taxes", "GL"),
  merchant("ICEGATE", "Customs Duty", "GL"),
]);
