import { bundle } from "@/resources/bundle";

export const searchTexts = bundle("menu-search", {
  nothing: "Nothing found. Try another word.",
  /** Words that tell nothing of what is looked for. */
  small:
    "a all am an and any april are as at august be been but by can cannot cant could crore december do does doesnt dont february for from gave get go going had has hasnt have havent he her him his how i if im in is it january july june lakh lakhs made make march me more must my no not november now october of on our please s see september set she should so some t the their them there these they this those three through to too two up view was we were what whats will with wont would you your",
  /** Signing out, which the search offers to those alone who ask for just that. */
  logout: "log out, sign out, signout, log off, exit, quit",
});

/** What is to be found under a label that doesn't tell. */
export const menuHints: Record<string, string | undefined> = bundle("menu-about", {
  DASHBOARD: "What waits for approval",
  "multiple-payments": "Several at once, to accounts at this bank",
  "fund-transfer-history": "Past transfers and their receipts",
  "manage-bill-payments": "What is due, and your billers",
  "payment-history": "Bills that you have paid",
  "debit-card": "A debit card that is lost or stolen",
  "block-card": "A credit card that is lost or stolen",
  "file-upload": "Any number of payments in one file",
  "file-view": "What has become of your files",
  profile: "Mobile number, e-mail and address",
  users: "Unlock a user, lock one out",
});
