import { bundle } from "@/resources/bundle";

export const nls = bundle("product", {
  offerHeadOfferName: "You are applying for {offerName}",
  offerHeadProductDescription: "You are applying for {productDescription}",
  submisionOfferHeadOfferName: "You have applied for {offerName}",
  submisionOfferHeadProductDescription: "You have applied for {productDescription}",
  inPrinciple: "{productDescription}: In Principle Approval",
  amountTenure: "{amount} for tenure {years} year(s) {months} month(s)",
  mayBeSubmitted: "The bank may have your application already. It takes each only once, so you can safely submit it again.",
  applicationCancelled: "Application Cancelled",
  alreadyRegisteredMsg: "Please log out first or open the link in another window",
  joined: "{firstName} has joined. The application shows what the bank knows of this customer.",
  /** Of what a second applicant, who signs in himself, has told the bank. */
  answersFor: "Only {firstName} can change this.",
  otherLanguage:
    "The card or the files that you have entered here and not continued with yet would be lost. Change the language all the same?",
  next: "Next: {heading}",
  filledIn: "All of these sections are filled in. Open one to check it, or go on.",
  outOfReach: "Your last visit has ended.",
  goOn: "Login to go on with an application that you have saved, or begin a new one.",
  onlyPersons: "This can only be applied for by persons.",
  ownUser: "You are signed in as a user of a company. To apply for yourself, log out and sign in with your own user ID.",
  nothingChosen: "Please choose what you would like to apply for.",
  choose: "Choose a product",
});
