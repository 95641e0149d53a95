import { bundle } from "@/resources/bundle";

/** The settings of widgets, by family and name. Each of these widgets has one setting, `type`, with these values. */
export const nls = bundle("design-dashboard-component-input", {
  dashboard: {
    "dashboard-quick-links": {
      name: "Component Type",
      values: {
        "payments-quick-links": "Payments",
        "quick-access": "Quick Access",
        "mutual-funds": "Mutual Funds",
        "liquidity-management": "Liquidity Management",
        "supply-chain-finance": "Supply Chain Finance",
        "credit-facility": "Credit Facility",
      },
    },
    "quick-links": {
      name: "Component Type",
      values: {
        "demand-deposits": "Demand Deposits",
        "recurring-deposit": "Recurring Deposits",
        "term-deposits": "Term Deposits",
        "term-deposits-details": "Term Deposits Details",
        loans: "Loans",
        default: "Default",
      },
    },
    "wealth-management-promotional-offers": {
      name: "Select Wealth Management Image",
      values: {
        Promotion1: "Buy Now",
        Promotion2: "SIP",
        Promotion3: "Future Image",
      },
    },
    "supply-chain-finance-banner": {
      name: "Select Supply Chain Finance Image",
      values: {
        Promotion1: "Offer Deals",
      },
    },
    "dashboard-admin-action-card": {
      name: "Component Type",
      values: {
        onboarding: "Onboarding",
        communications: "Communications",
        security: "Security",
        templates: "Templates",
        limits: "Limits",
        commonServices: "Common Services",
        payments: "Payments",
        accessPolicies: "Access Policies",
        pfm: "Personal Finance Management",
        userExp: "User Experience",
        controlMonitor: "Control & Monitor",
      },
    },
  },
  "personal-finance-management": {
    "spend-summary": {
      name: "Component Type",
      values: {
        cards: "Cards",
        graph: "Graph",
      },
    },
  },
  corporateDashboard: {
    "limits-widget": {
      name: "Component Type",
      values: {
        USER: "User",
        PARTY: "Party",
      },
    },
  },
  accounts: {
    "consolidated-accounts-list": {
      name: "Component Type",
      values: {
        "demand-deposits": "Demand Deposits",
        "term-deposits": "Term Deposits",
        loans: "Loans",
        creditcard: "Credit Cards",
      },
    },
  },
  loans: {
    "loan-action-card": {
      name: "Component Type",
      values: {
        loan_calc: "Loan Calculator",
        new_loan: "New Loan",
      },
    },
  },
});
