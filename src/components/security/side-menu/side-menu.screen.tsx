/*
 * Defines the menu that leads to the profile, alerts, security and other settings. Each item names
 * the component to open and the module it belongs to, so neither can be renamed elsewhere without
 * changing it here. `first` refers to an item by its `id` and has to match one.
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
    { id: "alerts", label: labels.alerts, component: "alerts-list", module: "alerts" },
    { id: "thirdPartyApps", label: labels.thirdPartyApps, component: "third-party-consents", module: "third-party-consents" },
    { id: "securityAndLogin", label: labels.securityAndLogin, component: "security-menu", module: "security" },
    { id: "themes", label: labels.themes, component: "preview-brand-list", module: "theme-config" },
    { id: "settings", label: labels.settings, component: "generic-settings", module: "security" },
  ],
});
