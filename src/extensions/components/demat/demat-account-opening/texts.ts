import { bundle } from "@/resources/bundle";

export const nls = bundle("demat-account-opening", {
  cardHeading: "Open Demat Account",
  selectAccount: "Select Account",
  applyForDemat: "apply For Demat",
  dematAccountStatus: "Demat Account Status",
  applyForTrade: "Apply For Trade",
  tradeAccountStatus: "Trade Account Status",
  okay: "Continue",
  note: "Note: Customer is already having Demat Account. Hence not allowed to open new Account.",
  popupMsg1: "There is no active Demat Account associated with CASA Account",
  popupMsg2: "Note: To open your Demat Account click on continue",
  popupMsg3: "Please ensure your pop up blocker is turned off, as you will be redirected to a new Web page",
});
