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
  /** The menu entry that has opened the notice, or the screen to which it leads. */
  name?: string;
  /** The address of the external page to which it leads. */
  address?: string;
}

/** True if a menu entry has opened the notice. It then appears on any screen, and closes when the user opens another one. */
export const isAskedFor = ({ kind }: Notice): boolean => kind === "applyLoanModal" || kind === "redirectModal";
