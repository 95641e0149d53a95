/*
 * Sets up a side menu of user settings, where each item names the component to show and its
 * module. The item whose ID is `first` is shown until the user chooses another, so that ID must be
 * one of the items. IDs and label keys share their spelling, including `LockTrasactions`, so a
 * change has to be made in both places.
 */
import { sideMenuScreen } from "@/framework/elements/api/links/side-menu";
import { nls } from "./texts";

const { menuItems: labels } = nls;

export default sideMenuScreen({
  header: nls.header,
  back: nls.backToDashboard,
  first: "SMSBanking",
  items: [
    { id: "SMSBanking", label: labels.SMSBanking, component: "sms-primary-account", module: "sms-banking" },
    {
      id: "FINtransactions",
      label: labels.FINtransactions,
      component: "enable-financial-transaction",
      module: "enable-financial-transaction",
    },
    { id: "MyLimits", label: labels.MyLimits, component: "my-limits", module: "limits-enquiry" },
    { id: "LockTrasactions", label: labels.LockTrasactions, component: "lock-txn-pwd", module: "lock-txn-pwd" },
    { id: "SetPin", label: labels.SetPin, component: "set-tpin", module: "set-tpin" },
    { id: "ChangePass", label: labels.ChangePass, component: "change-password", module: "change-password" },
    { id: "ChangeTpin", label: labels.ChangeTpin, component: "change-tpin", module: "change-tpin" },
  ],
});
