import { baseService } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";

/** A wallet as lists tell of it. */
export interface ListedWallet {
  walletId: string;
  firstName?: string;
  lastName?: string;
  emailId?: string;
  mobileNo?: string;
  accountOpeningDate?: string;
  kycStatus?: "COM" | "PEN";
  kycComments?: string;
}

/** A wallet's record for an update: what isn't said of it is empty. */
export const walletUpdateOf = (wallet: Partial<ListedWallet>) => ({
  dictionaryArray: null,
  refLinks: null,
  walletId: null,
  partyId: null,
  salutation: null,
  firstName: null,
  lastName: null,
  emailId: null,
  mobileNo: null,
  dob: null,
  gender: null,
  accountOpeningDate: null,
  availableBalance: null,
  kycStatus: null,
  kycComments: null,
  createdBy: null,
  creationDate: null,
  lastUpdatedBy: null,
  lastUpdatedDate: null,
  version: 1,
  ...wallet,
});

/** What one holder asks of another. */
export interface FundsRequest {
  notificationId: string;
  requestedBy: string;
  /** By it the bank knows who asks. The name is the holder's own choice. */
  requesterEmail: string;
  requestedFrom: string;
  amount: Amount;
  comments?: string;
  date: string;
}

/** Money at an address that no wallet had when it was sent. */
export interface UnclaimedFunds {
  reference: string;
  sentBy: string;
  contact: string;
  amount: Amount;
  comments?: string;
  date: string;
}

export interface WalletOffer {
  offerCode: string;
  offerName: string;
}

/** What wallets offer, where they are booked, and how much they hold and move. */
export interface WalletConfiguration {
  /** Of all wallets. The bank may keep its books in another one. */
  currency: string;
  ledgers: Record<"accountgl" | "profitlossgl" | "intermediarygl" | "liabilityreportinggl" | "assetreportinggl", string>;
  limits: Record<"total" | "debit" | "credit", number | null>;
  offers?: WalletOffer[];
}

export const walletConfiguration = { url: "wallets/configuration" } as const;

export const fetchWalletConfiguration = async (): Promise<WalletConfiguration> => {
  const { currency, ledgers, limits, offers }: WalletConfiguration = await baseService.fetch(walletConfiguration);
  return { currency, ledgers, limits, offers };
};
