/**
 * Words the product catalogue for this market, where the group CASA_CHECKING is presented as
 * checking accounts and TERM_DEPOSITS as certificates of deposit.
 */
export default {
  "product-catalogue": {
    title: {
      TERMDEPOSITH1: "Certificate Of Deposit",
      SAVINGSH3: "Savings",
      AUTOLOANH3: "Auto Loan",
      PERSONALLOANH3: "Personal Loan",
    },
    desc: { AUTOLOANH3: "Drive your dream vehicle with low interest rate loans and easy monthly payments." },
    productGroupsHeader: {
      CASA_CHECKING: "Explore our Checking Account products",
      TERM_DEPOSITS: "Explore our Certificate of Deposits products",
    },
  },
};
