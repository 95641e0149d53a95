/** A question or a piece of news that the dashboard shows over the page. */
export interface Notice {
  kind:
    | "applyLoanModal"
    | "redirectModal"
    | "verifyEmailModal"
    | "pwd-expiry-alert"
    | "txn-pwd-expiry-alert"
    | "txn-pwd-expired"
    | "systemConfigPending"
    | "reKYCDueDetail";
  /** The menu entry that asked for it, or the screen to which it leads. */
  name?: string;
  /** The outside page to which it leads. */
  address?: string;
}

/** Whether a menu entry has asked for it: then it comes wherever the user is, and goes once he is elsewhere. */
export const isAskedFor = ({ kind }: Notice): boolean => kind === "applyLoanModal" || kind === "redirectModal";
