import { bundle } from "@/resources/bundle";

export const nls = bundle("settings-menu", {
  header: "User Settings",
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
    SMSBanking: "Set Primary A/C Number",
    FINtransactions: "Enable / Disable Financial Transaction",
    MyLimits: "Set Transaction Limits",
    LockTrasactions: "Lock/Unlock Transaction Password",
    SetPin: "Generate New Transaction Password",
    ChangePass: "Change Login Password",
    ChangeTpin: "Change Transaction Password",
    SMSDereg: "Enable SMS Registration",
  },
});
