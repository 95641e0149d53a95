import { sideMenuScreen } from "@/framework/elements/api/links/side-menu";
import { nls } from "./texts";

export default sideMenuScreen({
  texts: nls,
  first: "MyProfile",
  items: [
    { id: "MyProfile", component: "profile", module: "base-components" },
    { id: "primaryAccount", component: "sms-primary-account", module: "sms-banking" },
    { id: "alerts", component: "alerts-list", module: "alerts" },
    { id: "thirdPartyApps", component: "third-party-consents", module: "third-party-consents" },
    { id: "securityAndLogin", component: "security-menu", module: "security" },
    { id: "themes", component: "preview-brand-list", module: "theme-config" },
    { id: "settings", component: "generic-settings", module: "security" },
  ],
});
