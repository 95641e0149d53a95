import type { Amount, Identifier } from "@/base-models/values";

/** How an alert is worded for one kind of recipient, way and language. */
export interface AlertWording {
  recipientCategory: "PARTY" | "BANKER" | "CORPORATE" | "EXTERNAL";
  recipient: "CUSTOMER" | "INITIATOR" | "APPROVER" | "PREVIOUS_APPROVER" | "NEXT_APPROVER" | "USER";
  destinationType: AlertChannel;
  locale: string;
  subject?: string;
  /** Names between braces stand for the alert's data. */
  message: string;
}

export interface AlertAttribute {
  name: string;
  attributeMask?: string;
}

export interface AlertTemplate {
  /** Its code. */
  id: string;
  name: string;
  description: string;
  /** Subscribed or mandatory. */
  alertType: "S" | "M";
  wordings?: AlertWording[];
  dataAttributes?: AlertAttribute[];
  /** Whether the bank has it already. */
  stored: boolean;
}

export type AlertChannel = "EMAIL" | "SMS" | "ON_SCREEN" | "PUSH";

export interface AlertSubscription {
  alertId: string;
  description: string;
  /** In modules that have accounts. */
  accountId?: Identifier;
  /** None for one that is given up. */
  channels?: readonly AlertChannel[];
  /** No lesser amount raises it. */
  transactionLimit?: Amount;
}

/** Which movements of money the customer is told of by SMS, from which amount on. */
export interface SmsRegData {
  creditAlertFlg: "Y" | "N" | "";
  debitAlertFlg: "Y" | "N" | "";
  minAmtCredit: string;
  minAmtDebit: string;
}
