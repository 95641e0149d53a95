import { bundle } from "@/resources/bundle";

export const nls = bundle("bank-side-menu", {
  header: "My Preferences",
  primaryAccountNumber: "Primary Account Number",
  backToDashboard: "Back To Dashboard",
  menuItems: {
    MyProfile: "Profile",
    primaryAccount: "Primary Account Number",
    alerts: "Alerts/Notifications",
    thirdPartyApps: "Third Party Applications",
    securityAndLogin: "Security and Login",
    themes: "Themes",
    settings: "Settings",
    smsRegDereg: "SMS Alert Registration/De-Registration",
    otpPreference: "2 Factor Authentication",
    otprequest: "OTP Request",
  },
});
