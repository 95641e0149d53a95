import { bundle } from "@/resources/bundle";

/** The home pages and modules for which dashboards are designed, by group of users. */
export const nls = bundle("quma-module-list", {
  CORPORATE: {
    approver: "Corporate Approver",
    maker: "Corporate Maker",
    checker: "Corporate Checker",
    viewer: "Corporate Viewer",
    corporateadminchecker: "Corporate Administrative Maker",
    corporateadminmaker: "Corporate Administrative Checker",
    "demand-deposits": "Demand Deposits",
    loans: "Loans",
    "term-deposits": "Term Deposits",
    "account-snapshot": "Account Snapshot",
  },
  ADMIN: {
    dashboard: "Dashboard",
    authadmin: "System Administrator",
    adminmaker: "Administrative Maker",
    adminchecker: "Administrative Checker",
  },
  RETAIL: {
    customer: "Customer",
    loans: "Loans",
    "term-deposits": "Term Deposits",
    "demand-deposits": "Demand Deposits",
    payments: "Payments",
    trends: "Trends",
    cards: "Cards",
    origination: "Origination",
    "application-tracking": "Application Tracking",
    "account-snapshot": "Account Snapshot",
    home: "Home",
    "scan-to-pay": "Scan To Pay",
    payday: "Payday",
  },
});
