import { bundle } from "@/resources/bundle";

/** Texts about dashboards that several screens use. */
export const nls = bundle("dashboard-types", {
  title: "Dashboard Builder",
  templateName: "Template Name",
  invalidName: "Enter valid name for template",
  description: "Template Description",
  dashboardType: "Dashboard Type",
  userType: "User Type",
  classes: {
    SEGMENT: "Segment Dashboard",
    APPLICATION_ROLE: "Application Role Dashboard",
    MODULE: "Module Dashboard",
    USER_TYPE: "User Type Dashboard",
  },
  classNames: { SEGMENT: "Segment", APPLICATION_ROLE: "Application Role", MODULE: "Module", USER_TYPE: "User Type" },
  modules: {
    "demand-deposits": "Demand Deposits",
    "term-deposits": "Term Deposits",
    loans: "Loans",
    home: "Home",
    trends: "Trends",
    "link-account-dashboard": "Link Account Dashboard",
    "liquidity-management": "Liquidity Management",
    "virtual-account-management": "Virtual Account Management",
  },
  switchView: "Switch View",
  samples: "All accounts and amounts below are examples.",
  sizes: { large: "Desktop", medium: "Tab", small: "Mobile" },
});
