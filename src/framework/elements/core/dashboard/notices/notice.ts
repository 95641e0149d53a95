/** A question or a piece of news that the dashboard shows over the page. */
export interface Notice {
  kind: "applyLoanModal" | "redirectModal" | "verifyEmailModal" | "pwd-expiry-alert";
  /** The menu entry that asked for it. */
  name?: string;
  /** The configuration value that holds the address to go to. */
  params?: string;
}
