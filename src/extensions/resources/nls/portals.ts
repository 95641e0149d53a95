/** Texts that the bundles of services on external pages share. */
export const portals = {
  accNo: "Select Account Number",
  accNoVerify: "Account Number",
  placeholder: "Select",
  okay: "Submit",
  goodsServiceHeading: "Goods and Service Tax (GST)",
  cardHeadingReview: "New Debit Card Request Verify",
  cardType: "Card Type",
  cardUsageType: "Card Usage Type",
  cardHeadingConfirm: "New Debit Card Request Confirm",
  confMsg:
    "Your request for new Debit Card is registered at Bank. You may contact your branch after 3/5 working days. We will also intimate you by way of SMS when the new card is dispatched to your branch for collection.",
  back: "Back",
  cancel: "Cancel",
  clickPayGstToApply: "Pay GST",
  clickStatusToTrack: "Check GST Payment Status",
  clickReceiptToTrack: "Generate Receipt",
  redirectionMsg: "You will be redirected to another website. Do you wish to continue?",
  common: { OK: "OK" },
};
