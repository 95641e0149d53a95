import type { Amount } from "@/records/values";

/** A wallet as lists tell of it. */
export interface ListedWallet {
  walletId: string;
  firstName?: string;
  lastName?: string;
  emailId?: string;
  mobileNo?: string;
  accountOpeningDate?: string;
  kycStatus?: string;
  kycComments?: string;
}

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
