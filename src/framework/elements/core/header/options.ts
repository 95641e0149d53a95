import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { registerComponent } from "@/framework/registry";

/** The choices of the options menu and the screens that they open. */
export const headerOptions = {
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

/** An administrator has no accounts or transaction password of their own: those choices lead to the limits. */
const forAdministrators: Option[] = ["profile", "feedback"];

export function profilePopupAction(choice: Option, dashboard: DashboardModel): void {
  const administrator = dashboard.appData.segment === "ADMIN" && !forAdministrators.includes(choice);
  const [name, family] = headerOptions[administrator ? "setTxLimits" : choice];
  registerComponent(name, family);
  dashboard.loadNamed(name);
}
