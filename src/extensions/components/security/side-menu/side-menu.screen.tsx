/*
 * Sets up a side menu of personal preferences that begins with the profile. The screen's address
 * can choose an item by its ID, e.g. `primaryAccount`, so changing an ID breaks the addresses that
 * use it.
 */
import { sideMenuScreen } from "@/framework/elements/api/links/side-menu";
import { nls } from "./texts";

const { menuItems: labels } = nls;

export default sideMenuScreen({
  header: nls.header,
  back: nls.backToDashboard,
  first: "MyProfile",
  items: [
    { id: "MyProfile", label: labels.MyProfile, component: "profile", module: "base-components" },
    { id: "primaryAccount", label: labels.primaryAccount, component: "sms-primary-account", module: "sms-banking" },
    { id: "themes", label: labels.themes, component: "preview-brand-list", module: "theme-config" },
    { id: "smsRegDereg", label: labels.smsRegDereg, component: "sms-reg-dereg", module: "alerts" },
  ],
});
