/*
 * Supplies the wording for the screens that lead from the bank's portal to other websites, one
 * group of texts for each screen or family of screens. A screen picks its group from nls and often
 * passes it on whole, so the names of the shared keys matter as much as their wording. The
 * sentence and the button labels that several groups have in common are constants, which keeps
 * those groups the same when the wording changes.
 */
import { bundle } from "@/resources/bundle";

/**
 * Four groups use this sentence: aadharSeeding, insurance, interestRate and submitPension. The
 * other groups have their own, because what happens differs: addOnServices, for example, must also
 * say that the session will log out.
 */
const leaving = "You will be redirected to  another website . Please ensure that PopUp Blocker is disabled in your browser.";
/**
 * Each group spreads these labels first, so a group can replace one by setting confirm or cancel
 * after the spread.
 */
const buttons = { confirm: "Proceed", cancel: "Cancel" };

/**
 * portalScreen receives groups such as insurance whole, so redirectionMsg, confirm and cancel must
 * keep these names. The keys under about are codes rather than free names: DEMAT and LOCKER also
 * occur in the redirection requests.
 */
export const nls = bundle("addons", {
  aadharSeeding: {
    ...buttons,
    cardHeading: "AADHAAR Seeding/Authentication",
    entry: "Click here for AADHAAR Seeding/Authentication",
    redirectionMsg: leaving,
  },
  insurance: {
    ...buttons,
    cardHeading: "Insurance And Mutual Fund",
    entry: "Click here for Insurance And Mutual Fund",
    redirectionMsg: leaving,
  },
  interestRate: {
    ...buttons,
    cardHeading: "Interest Rate Inquiry",
    entry: "Click here for Interest Rate Inquiry",
    redirectionMsg: leaving,
  },
  submitPension: {
    ...buttons,
    cardHeading: "Submit Pension Life Certificate (Jeevan Pramaan)",
    entry: "Click here for Submit Pension Life Certificate (Jeevan Pramaan)",
    redirectionMsg: leaving,
  },
  cardTokenisation: {
    ...buttons,
    cardHeading: "Card Tokenization",
    entry: "Click here for Card Tokenization",
    redirectionMsg: "You will be redirected to another website. Do you want to continue?",
  },
  npsRegistration: {
    ...buttons,
    cardHeading: "NPS Registration",
    open: "Click here to open NPS Account",
    transaction: "Click here to do a NPS Transaction",
    redirectionMsg: "You will be redirected to the NPS website",
  },
  addOnServices: {
    ...buttons,
    cardHeading: "Add On Services",
    redirectionMsg: "You will be redirected to add on services site and the session will log out. Do you want to continue?",
    stays: "You will be redirected to another website. Do you want to continue?",
    message1: "Click here to apply for locker",
    message2: "Click here to apply for Insurance",
    message3: "Click here to apply for Mutual Funds",
    message4: "Click here to apply for Demat Account",
    message5: "Click here to apply for Forex/Travel Card",
    message6: "Click here to apply for DD/Cheque/Cash Pickup Request",
    message7: "Submit Pension Life Certificate (Jeevan Pramaan)",
    education: "Click here to Apply for  Education Loan",
    about: {
      LOCKER: "A safe place at your branch for jewellery and papers.",
      REDIRECTION_INSURANCE: "Cover for your life, your health and what you own.",
      REDIRECTION_MUTUALFUNDS: "Invest in funds, all at once or monthly.",
      DEMAT: "Hold shares and bonds digitally.",
      FOREX: "Pay abroad with a card in foreign currency.",
      PICKUP: "Have drafts, cheques or cash collected from home.",
      REDIRECTION_PENSION: "Needed once a year to keep your pension going.",
      EDUCATION: "Money for studies, here or abroad.",
    },
    faqHeading: "FAQs on  Upgraded Internet Banking",
  },
  partners: {
    ...buttons,
    buyerApp: "Buyer App Integration",
    sellerApp: "Seller App Integration",
    cheggout: "Shop at Ease",
    virtualId: "VirtualID",
    redirect: "Redirect",
    redirectionMsg: "You will be redirected to another website.",
  },
});
