import type { ReactNode } from "react";
import type { ScreenName } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import type { SectionedRows } from "../display/row-sections";
import type { TransactionAnswer, TransactionStatus } from "./transaction-status";
import type { ConfirmScreen } from "./view-model";

/** What has become of the transaction. */
export interface TransactionOutcome {
  transactionResponse: TransactionAnswer;
  status?: TransactionStatus;
  /** The bank has taken it, and is still to do it. */
  pending?: boolean;
  transactionName: string;
  transactionID?: string;
  hostReferenceNumber?: string;
}

/** A text, a text for each status, or a function that finds the words. Places such as `{txnName}` and `{referenceNo}` are filled. */
export type OutcomeText = string | Partial<Record<TransactionStatus, string>> | ((concluded: TransactionOutcome) => string | undefined);

/** Said of what was sent, also while it waits for an approver. A text alone is said only once it is done. */
export const initiated = (text: string): OutcomeText => ({ AUTO_AUTH: text, INITIATED: text });

interface Next {
  label: string;
  /** Says more of it, to whoever points at it. */
  title?: string;
  /** Without it, what the user wanted isn't done. */
  main?: boolean;
  /** Tells more of what came of it: an approver reads that, too. */
  tells?: boolean;
  /** The screen that it leads to: it isn't there for whoever isn't offered that. */
  opens?: string;
  /** The module whose home it leads to. */
  enters?: string;
  /** Where there is more to it than to open that. */
  onClick?: (screen: ConfirmScreen) => unknown;
}

/** Something to go on with. */
export type FollowUp = Next & ({ opens: ScreenName } | { enters: string } | { onClick: (screen: ConfirmScreen) => unknown });

export type FollowUps = readonly (FollowUp | false | null | undefined)[];

/** What a flow adds to its confirm screen. */
export interface Confirmation {
  transactionName?: string;
  /** The screen's heading, where it isn't made of the transaction's name. */
  heading?: string;
  /** Where the answer keeps the host's reference in a place of its own. */
  hostReferenceNumber?: string | null;
  /** The number of the service request that the bank has opened. */
  serviceNo?: string | null;
  /** The account that it was about heads what is told. */
  account?: Account;
  confirmScreenDetails?: SectionedRows;
  successMessage?: OutcomeText;
  statusMessages?: OutcomeText;
  /** The bank has taken it and is still to do it: its staff, another bank or a later day. It isn't called done then. */
  pending?: boolean;
  /** Several requests with their HTTP statuses. Where the bank has refused one, the whole isn't called a success. */
  parts?: readonly { status: number }[];
  actions?: FollowUps;
  /** The way back to the dashboard, where it has a word of its own. */
  home?: string;
  /** Something to look at, by a link behind what is said of it. */
  more?: { text: string; onClick: (screen: ConfirmScreen) => unknown };
  /** What the page is to begin with, beside its own parameters, if what was asked for there is sent back to its maker. */
  again?: object;
  /** What went wrong beside the transaction, which holds all the same. */
  warning?: string;
  /** A partial that shows more. It reads `customFields` from the screen's `params`. */
  template?: string;
  customFields?: object;
  /** A payment's receipt is offered for download; "internal" for a transfer within the bank. */
  eReceiptRequired?: boolean | "internal";
}

/** The parameters of the confirm screen. */
export interface ConfirmScreenParams extends Confirmation {
  transactionResponse: TransactionAnswer;
  /** More of what was sent than its rows, such as a table. */
  details?: ReactNode;
  /** A second request of the same review, which waits under a number of its own. */
  alsoWaits?: { name: string; referenceNumber?: string };
}
