import { sideMenuScreen } from "@/framework/elements/api/links/side-menu";
import { nls } from "./texts";

export default sideMenuScreen({
  texts: nls,
  first: "MyProfile",
  items: [
    { id: "MyProfile", component: "profile", module: "base-components" },
    { id: "primaryAccount", component: "sms-primary-account", module: "sms-banking" },
    { id: "themes", component: "preview-brand-list", module: "theme-config" },
    { id: "smsRegDereg", component: "sms-reg-dereg", module: "alerts" },
  ],
});
