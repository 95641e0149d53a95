import { sideMenuScreen } from "@/framework/elements/api/links/side-menu";
import { nls } from "./texts";

export default sideMenuScreen({
  texts: nls,
  first: "SMSBanking",
  items: [
    { id: "SMSBanking", component: "sms-primary-account", module: "sms-banking" },
    { id: "FINtransactions", component: "enable-financial-transaction", module: "enable-financial-transaction" },
    { id: "MyLimits", component: "my-limits", module: "limits-enquiry" },
    { id: "LockTrasactions", component: "lock-txn-pwd", module: "lock-txn-pwd" },
    { id: "SetPin", component: "set-tpin", module: "set-tpin" },
    { id: "ChangePass", component: "change-password", module: "change-password" },
    { id: "ChangeTpin", component: "change-tpin", module: "change-tpin" },
  ],
});
