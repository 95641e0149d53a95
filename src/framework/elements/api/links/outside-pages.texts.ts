import { bundle } from "@/resources/bundle";

/** What customers can do on the outside pages, by the configuration value of each. */
export const nls = bundle("outside-pages", {
  newWindow: "These pages belong to others and open in a new window.",
  about: {
    CPPS_URL: "Tell the clearing house about cheques that you have issued, so that nobody can change them.",
    TOLVANY_CREDITCARD_URL: "See and manage your card on the pages of its issuer.",
    ATAL_PENSION_URL: "Save for a guaranteed monthly pension from the age of 60.",
    LOCATOR_URL: "Find the nearest branch or cash machine.",
    ONLINE_TAX_URL: "Pay income tax and other direct taxes from your account.",
    DIRECT_TAX_URL: "Pay direct taxes, or print the challan of an earlier payment again.",
    DONATIONS_URL: "Give to relief funds and other good causes.",
    DOORSTEP_INTEGRA_URL: "Have cash, cheques or documents picked up or brought to your door.",
    DOORSTEP_ATYATI_URL: "The same service by another partner: choose the one that works in your town.",
    PM_JEEVAN_URL: "Life insurance at a small yearly premium, paid from your account.",
    PM_SURAKHA_URL: "Accident insurance at a small yearly premium, paid from your account.",
    PAY_GST_URL: "Pay goods and services tax with the challan that the tax portal gave you.",
    CHK_GST_STATUS_URL: "See whether a payment of goods and services tax has arrived.",
    GST_RECEIPT_URL: "Get the receipt for a payment of goods and services tax.",
    KUDOVANT_POINTS_URL: "See the points that your card payments have earned, and exchange them.",
    NPS_OPEN_URL: "Open an account of the national pension system.",
    NPS_DEP_URL: "Pay into your account of the national pension system.",
    INSTANT_SAVINGS_URL: "Open a savings account within minutes, without coming to the branch.",
    PENSION_SEVA_URL: "See your pension payments, slips and arrears.",
    GOLD_BOND_URL: "Buy government bonds whose value follows the price of gold.",
    PEN_LIFECERT_URL: "Prove by video that you are well, so that your pension goes on.",
    APPLY_LOAN_URL: "Apply for a loan, and follow your application.",
    REDIRECTION_BBPS: "Pay electricity, water, telephone and other bills through the national network.",
    REDIRECTION_BILLDESK: "Pay the bills of many companies at once.",
    UTILITY_BILLS_URL: "Pay for electricity, water, gas and telephone.",
  },
});
