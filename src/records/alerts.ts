import type { Amount, Identifier } from "@/base-models/values";

/** The text of an alert for one kind of recipient, channel and language. */
export interface AlertWording {
  recipientCategory: "PARTY" | "BANKER" | "CORPORATE" | "EXTERNAL";
  recipient: "CUSTOMER" | "INITIATOR" | "APPROVER" | "PREVIOUS_APPROVER" | "NEXT_APPROVER" | "USER";
  destinationType: AlertChannel;
  locale: string;
  subject?: string;
  /** Names in braces are placeholders for the alert's data. */
  message: string;
}

export interface AlertAttribute {
  name: string;
  attributeMask?: string;
}

export interface AlertTemplate {
  /** The alert's code. */
  id: string;
  name: string;
  description: string;
  /** `S`: subscribed, `M`: mandatory. */
  alertType: "S" | "M";
  wordings?: AlertWording[];
  dataAttributes?: AlertAttribute[];
  /** True if the bank has already stored it. */
  stored: boolean;
}

export type AlertChannel = "EMAIL" | "SMS" | "ON_SCREEN" | "PUSH";

export interface AlertSubscription {
  alertId: string;
  description: string;
  /** Only for modules that have accounts. */
  accountId?: Identifier;
  /** Empty or missing if the subscription is cancelled. */
  channels?: readonly AlertChannel[];
  /** The alert is only sent for this amount or more. */
  transactionLimit?: Amount;
}

/** The credits and debits that the customer gets SMS alerts for, each from a minimum amount. */
export interface SmsRegData {
  creditAlertFlg: "Y" | "N" | "";
  debitAlertFlg: "Y" | "N" | "";
  minAmtCredit: string;
  minAmtDebit: string;
}
