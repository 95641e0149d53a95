/*
 * Supplies the texts around the dashboard: module titles, navigation aids, notices for content
 * that is empty or didn't load, and messages on logging out and expired sessions. The logout texts
 * tell apart whether it happened here or in another window, and whether a request or unsent
 * entries are still at stake. The bank's name is put in by a template literal when the module
 * loads, not through a place in braces.
 */
import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

/**
 * Hyphenated keys of headers are read with brackets, as in headers["term-deposits"], so a lookup
 * by module name needs exactly this spelling. endNotLoaded differs from notLoaded in saying that
 * the request did arrive; with the plain text a user might send it again. sessionEnds has its "two
 * minutes" written out, with no place for a number, so it must agree with the time at which the
 * warning appears.
 */
export const nls = bundle("dashboard", {
  /** The modules' own titles. */
  headers: {
    approver: "Approver",
    loans: "Loans",
    maker: "Maker",
    "demand-deposits": "Current and Savings Accounts Overview",
    "term-deposits": "Term Deposits",
    viewer: "Viewer",
    overview: "Overview",
    payments: "Payments",
    creditCard: "Credit Cards",
    wallet: "Wallet",
    systemDashboard: "Dashboard",
    dashboard: "Dashboard",
    dashboardnStatistics: "Dashboard and Statistics",
    "supply-chain-finance": "Supply Chain Finance",
    "liquidity-management": "Liquidity Management",
    "virtual-account-management": "Virtual Account Management",
    "credit-facility-management": "Credit Facility Management",
    "mutual-funds": "Mutual Funds",
    trends: "Trends",
  },
  /** The heading that visitors see instead of the dashboard's. */
  home: "Home",
  skipToMainContent: "Skip to main content",
  backTop: "Back To Top",
  breadcrumb: "Breadcrumb",
  notLoaded: "We couldn't load this. Please check your connection and try again.",
  endNotLoaded: "We received your request, but couldn't load the confirmation.",
  nothingHere: "There is nothing to show here yet.",
  useMenu: "Use the menu or search to find what you need.",
  signedOutHere: "Still Logging You Out",
  bankToHear:
    "We can't reach the bank to finish this. Please leave this page open until we can, and don't let anyone else use this device.",
  bankToHearOnPhone:
    "We can't reach the bank to finish this. Please leave the app open until we can, and don't let anyone else use this phone.",
  signedOutElsewhere: "You have logged out in another window.",
  applicationEnded: "This application was closed because of a login in another window.",
  logOutNow: "Your last request is still being processed. Do you want to log out without waiting for the result?",
  unsentElsewhere: "You have unsent entries in another window, which will be lost. Do you want to log out anyway?",
  lostByLogin: "You have unsent entries in another window, which will be lost. Do you want to log in anyway?",
  loggedOut: `You have been successfully logged out. Thank you for using ${bank.name} Netbanking.`,
  sessionEnds: "Your session ends in two minutes. Press a key, or click or touch the page, to continue.",
  sessionExpiredHeader: "Session Expired",
  sessionExpired: "Your session has expired. Please re-login to continue.",
});
