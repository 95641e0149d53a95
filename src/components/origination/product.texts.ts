/*
 * Holds the English texts about an application as a whole, such as its headings, notices about
 * other applicants and hints on logging in.
 */
import { bundle } from "@/resources/bundle";

/**
 * Names in braces are placeholders, so a translation may move them but must keep their spelling.
 * For example, amountTenure takes years and months separately: 2 and 6 give "2 year(s) 6
 * month(s)". The keys beginning with "submision" are spelled that way on purpose of lookup only:
 * correcting one means changing its users, too.
 */
export const nls = bundle("product", {
  offerHeadOfferName: "You are applying for {offerName}",
  offerHeadProductDescription: "You are applying for {productDescription}",
  submisionOfferHeadOfferName: "You have applied for {offerName}",
  submisionOfferHeadProductDescription: "You have applied for {productDescription}",
  inPrinciple: "{productDescription}: In Principle Approval",
  amountTenure: "{amount} for tenure {years} year(s) {months} month(s)",
  mayBeSubmitted: "We may already have your application. You can safely submit it again: it only counts once.",
  applicationCancelled: "Application Cancelled",
  alreadyRegisteredMsg: "Please log out first or open the link in another window",
  joined: "{firstName} has joined. We've added their details to the application.",
  /** Shown if another applicant, who can log in, is responsible for these details. */
  answersFor: "Only {firstName} can change this.",
  otherLanguage: "Any card details or files you haven't saved here will be lost. Change the language anyway?",
  next: "Next: {heading}",
  filledIn: "These sections are complete. Open one to check it, or continue.",
  outOfReach: "Your session has ended.",
  goOn: "Log in to continue a saved application, or start a new one.",
  onlyPersons: "Only individuals can apply for this.",
  ownUser: "You are logged in as a company user. To apply for yourself, log out and log in with your own user ID.",
  nothingChosen: "Please choose what you would like to apply for.",
  choose: "Choose a product",
});
