/*
 * Holds the texts for choosing a product, most of them looked up by keys that come from the bank's
 * data and not by fixed names. The keys must therefore match that data exactly.
 */
import { bundle } from "@/resources/bundle";

/**
 * An id without an entry in `title` shows up on its tile as the bare id, and one without an entry
 * in `desc` gets no description: MORTGAGELOANH1 has a title only. In `productGroupsHeader`, an
 * underscore joins class and type, so LOANS with PERSONAL_LOAN becomes LOANS_PERSONAL_LOAN, while
 * TERM_DEPOSITS stands alone.
 */
export const nls = bundle("product-catalogue", {
  quickHeading: "Choose from our range of products",
  products: "Products",
  knowMore: "Know More",
  contlog: "Continue to Login",
  none: "There is nothing to open online at the moment.",
  /** By the type's id. */
  title: {
    SAVINGSH1: "Savings",
    CHECKINGH1: "Checking",
    TERMDEPOSITH1: "Term Deposits",
    CREDITCARDH1: "Credit Cards",
    AUTOLOANH1: "Auto Loans",
    PERSONALLOANH1: "Personal Loans",
    MORTGAGELOANIPAH1: "In Principle Approval",
    MORTGAGELOANH1: "Mortgage Loans",
    PAYDAYLOANH2: "Payday",
    AUTOLOANH2: "Auto Loans",
    AUTOLOANFLLH2: "Vehicle Loans",
    SAVINGSH3: "Savings Account",
    CHECKINGH3: "Current Account",
    AUTOLOANH3: "Auto Loans",
    PERSONALLOANH3: "Personal Loans",
  },
  desc: {
    SAVINGSH3: "Get modest interest rate on interest-bearing deposit account.",
    CHECKINGH3: "Get quick access to regular and frequent transactions.",
    AUTOLOANH3: "Drive your dream vehicle with low interest rate loans and easy EMI options.",
    PERSONALLOANH3: "Get unsecured loan to meet your current financial needs without pledging any security.",
  },
  /** By product class and, where it has any, its type. */
  productGroupsHeader: {
    CASA_SAVINGS: "Explore our Savings products",
    CASA_CHECKING: "Explore our Current Accounts products",
    TERM_DEPOSITS: "Explore our Term Deposits products",
    CREDIT_CARD: "Explore our Credit Cards products",
    LOANS_AUTOMOBILE: "Explore our Auto Loans products",
    LOANS_PERSONAL_LOAN: "Explore our Personal Loans products",
    LOANS_LOANS: "Explore our Mortgage Loans products",
    LOANS_PAYDAY: "Explore our Payday Loans products",
  },
});
