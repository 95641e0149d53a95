import { canOpen } from "@/framework/elements/api/links/offered";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";

/** The choices of the options menu and the screens that they open. */
const headerOptions = {
  profile: ["profile", "base-components"],
  setAccount: ["sms-primary-account", "sms-banking"],
  enableFinancialTx: ["enable-financial-transaction", "enable-financial-transaction"],
  setTxLimits: ["my-limits", "limits-enquiry"],
  lockTxPwd: ["lock-txn-pwd", "lock-txn-pwd"],
  generateNewTxPwd: ["set-tpin", "set-tpin"],
  changeLoginPwd: ["change-password", "change-password"],
  changeTxPwd: ["change-tpin", "change-tpin"],
  feedback: ["feedback-capture", "feedback"],
} as const;

export type Option = keyof typeof headerOptions;

/**
 * The choices that also open their own screen for administrators. All others lead them to the limits, as they have no accounts or
 * transaction password.
 */
const forAdministrators: Option[] = ["profile", "feedback"];

const screenBehind = (choice: Option, { appData }: DashboardModel) =>
  headerOptions[appData.segment === "ADMIN" && !forAdministrators.includes(choice) ? "setTxLimits" : choice];

export function isOptionOffered(choice: Option, dashboard: DashboardModel): boolean {
  const [name, family] = screenBehind(choice, dashboard);
  return canOpen(name, family);
}

export function profilePopupAction(choice: Option, dashboard: DashboardModel): void {
  const [name, family] = screenBehind(choice, dashboard);
  dashboard.loadNamed(`${family}/${name}`);
}
