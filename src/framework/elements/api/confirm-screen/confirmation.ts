import type { ReactNode } from "react";
import type { ScreenName } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import type { SectionedRows } from "../display/row-sections";
import type { TransactionAnswer, TransactionStatus } from "./transaction-status";
import type { ConfirmScreen } from "./view-model";

/** The outcome of a transaction. */
export interface TransactionOutcome {
  transactionResponse: TransactionAnswer;
  status?: TransactionStatus;
  /** True if the bank has accepted the request, but still has to carry it out. */
  pending?: boolean;
  transactionName: string;
  transactionID?: string;
  hostReferenceNumber?: string;
}

/**
 * A text, a text for each status, or a function that returns the text. Placeholders such as `{txnName}` and `{referenceNo}` are filled in.
 */
export type OutcomeText = string | Partial<Record<TransactionStatus, string>> | ((concluded: TransactionOutcome) => string | undefined);

/**
 * Returns a message that is also shown while the request awaits approval. A text by itself is only shown once the transaction is completed.
 */
export const initiated = (text: string): OutcomeText => ({ AUTO_AUTH: text, INITIATED: text });

interface Next {
  label: string;
  /** A longer text that appears when the user points at the button. */
  title?: string;
  /** True if what the user wanted isn't done without this step. */
  main?: boolean;
  /** True if the step shows more about the outcome. Approvers are offered it, too. */
  tells?: boolean;
  /** The screen that it opens. If the user can't open that, the step isn't offered. */
  opens?: string;
  /** The module whose home it opens. */
  enters?: string;
  /** Replaces opening the screen or module, if more has to be done. */
  onClick?: (screen: ConfirmScreen) => unknown;
}

/** A next step on the confirm screen. */
export type FollowUp = Next & ({ opens: ScreenName } | { enters: string } | { onClick: (screen: ConfirmScreen) => unknown });

export type FollowUps = readonly (FollowUp | false | null | undefined)[];

/** Content that a flow adds to its confirm screen. */
export interface Confirmation {
  transactionName?: string;
  /** The screen's heading, if it isn't made from the transaction's name. */
  heading?: string;
  /** The host's reference number, if the response contains it in a member of its own. */
  hostReferenceNumber?: string | null;
  /** The number of the service request that the bank has opened. */
  serviceNo?: string | null;
  /** The account that the transaction was about. Its nickname is shown, and can be changed. */
  account?: Account;
  confirmScreenDetails?: SectionedRows;
  successMessage?: OutcomeText;
  statusMessages?: OutcomeText;
  /**
   * True if the bank has accepted the transaction, but it still depends on the bank's staff, another bank or a later date. It isn't shown
   * as completed then.
   */
  pending?: boolean;
  /** Several requests with their HTTP statuses. If the bank has refused one of them, the whole isn't shown as a success. */
  parts?: readonly { status: number }[];
  actions?: FollowUps;
  /** The label of the button that leads to the dashboard, if it isn't the usual one. */
  home?: string;
  /** A text, followed by a link that shows more. */
  more?: { text: string; onClick: (screen: ConfirmScreen) => unknown };
  /** Further parameters for the page on which the request was made, if it's sent back to its maker. */
  again?: object;
  /** Says what went wrong, although the transaction itself is valid. */
  warning?: string;
  /** A partial that shows more. It reads `customFields` from the screen's `params`. */
  template?: string;
  customFields?: object;
  /** True if the receipt of a payment can be downloaded, or "internal" for a transfer within the bank. */
  eReceiptRequired?: boolean | "internal";
}

/** The parameters of the confirm screen. */
export interface ConfirmScreenParams extends Confirmation {
  transactionResponse: TransactionAnswer;
  /** Further content of the request that isn't in its rows, such as a table. */
  details?: ReactNode;
  /** A second request of the same review that awaits approval, with its own reference number. */
  alsoWaits?: { name: string; referenceNumber?: string };
}
