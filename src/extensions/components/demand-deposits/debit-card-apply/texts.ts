import { bundle } from "@/resources/bundle";

export const nls = bundle("request-debit-card", {
  accNo: "Select Account Number",
  accNoVerify: "Account Number",
  cardHeading: "New Debit Card Request and Tracking",
  cardHeadingReview: "New Debit Card Request Verify",
  cardHeadingConfirm: "New Debit Card Request Confirm",
  cardType: "Card Type",
  cardUsageType: "Card Usage Type",
  confMsg:
    "Your request for new Debit Card is registered at Bank. You may contact your branch after 3/5 working days. We will also intimate you by way of SMS when the new card is dispatched to your branch for collection.",
  clickToApply: "Click here to apply for debit card",
  clickToTrack: "Click here to track your new debit card",
  redirectionMsg: "You will be redirected to another website. Do you wish to continue?",
  usageTypes: { DOM: "Domestic", INT: "Domestic and International" },
  virtual: {
    header: "Virtual Card Request",
    note: "A virtual card has a number, but no plastic. You can pay online with it as soon as the bank has issued it.",
    confMsg: "Your virtual card request has been registered. The card will appear with your debit cards once issued.",
  },
});
