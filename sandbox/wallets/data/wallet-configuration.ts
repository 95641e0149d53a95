import { stored } from "../../server/state";

/** The bank's general ledger accounts that wallets book to. */
export const walletLedgers = stored(() => ({
  accountgl: "280011001",
  profitlossgl: "410022001",
  intermediarygl: "280011900",
  liabilityreportinggl: "290033001",
  assetreportinggl: "190033001",
}));

/** The wallets that customers can choose from when they open one. */
export const walletOffers = stored(() => [
  { offerCode: "WLT01", offerName: "Everyday Wallet" },
  { offerCode: "WLT02", offerName: "Student Wallet" },
]);
