import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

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
  /** What visitors have in place of a dashboard. */
  home: "Home",
  skipToMainContent: "Skip to main content",
  backTop: "Back To Top",
  breadcrumb: "The way to this screen",
  notLoaded: "This could not be loaded. Please check your connection and try again.",
  endNotLoaded: "The bank has what you sent, but its confirmation could not be loaded.",
  nothingHere: "There is nothing to show here yet.",
  useMenu: "The menu and the search lead to all that you may open.",
  signedOutHere: "You Have Signed Out Here",
  bankToHear:
    "The bank has yet to hear of it, and will as soon as it can be reached. Please leave this page open until then, and this computer to nobody else.",
  bankToHearOnPhone:
    "The bank has yet to hear of it, and will as soon as it can be reached. Please leave the app open until then, and this phone to nobody else.",
  signedOutElsewhere: "You have signed out in another window.",
  applicationEnded: "Somebody has signed in in another window, so the application that was begun here has ended.",
  logOutNow: "Your last request is still being worked on. Do you want to log out without waiting for its result?",
  unsentElsewhere: "What was entered in another window and hasn't been sent yet would be lost. Do you want to log out all the same?",
  lostByLogin: "What was entered in another window and hasn't been sent yet would be lost. Do you want to log in all the same?",
  loggedOut: `You have been successfully logged out. Thank you for using ${bank.name} Netbanking.`,
  sessionEnds: "Your session ends in two minutes. Press a key or touch the page to go on.",
  sessionExpiredHeader: "Session Expired",
  sessionExpired: "Your session has expired. Please re-login to continue.",
});
