/** The names of reports by code. The sandbox reads them, too, so this file has to work without a browser. */
export const reportNames = {
  A1: "Date wise User creation Report",
  A2: "Resources Child Role Mapping Report",
  A3: "Wallets KYC Report",
  A4: "Wallets creation for a Date Range Report",
  A6: "Wallet Transaction Activity Report",
  A7: "Party wise Approval Rules Report",
  A8: "Party wise pending Approvals list Report",
  A9: "Party wise File Identifiers Mapping Report",
  A10: "Party wise Beneficiary Maintenance Report",
  A11: "File Identifier wise Party User Mapping Report",
  A12: "Party User wise File Identifiers Mapping Report",
  A13: "Party wise User Groups Report",
  A14: "Party wise Workflows Report",
  A16: "EPI Payment reconciliation Report",
  A17: "Bill Payment Report",
  A18: "Biller Reconciliation Report",
  A19: "Biller Registration Report",
  A20: "Wallet User Activity Report",
  A21: "User Segment Report",
  A22: "API Consumption Report",
  A23: "FATCA Compliance Declaration Report",
  A24: "FATCA Compliance Declaration Status Report",
  C1: "Party wise Workflows Report",
  C2: "Party wise pending Approvals list Report",
  C3: "Party wise File Identifiers Mapping Report",
  C4: "Party wise Beneficiary Maintenance Report",
  C6: "Party User wise File Identifiers Mapping Report",
  C7: "Party wise User Groups Report",
  U1: "Party wise pending Approvals list Report",
  U2: "Party wise Beneficiary Maintenance Report",
  U3: "Daily Balance Position Report",
  U4: "Transaction Summary Report",
} as const;

export type ReportFrequency = "ONCE" | "DAILY" | "WEEKLY" | "MONTHLY";

/** When and how a report is made. */
export interface ReportSchedule {
  format?: "PDF" | "CSV";
  frequency: ReportFrequency;
  startDate?: string;
  endDate?: string;
}

export interface Report extends ReportSchedule {
  reportRequestId: string;
  reportSubId: string;
  /** The report's code. */
  description: string;
  executionDate?: string;
  status: "PROCESSED" | "PENDING" | "ERROR";
  /** The parameters of the report. An account is followed by `~` and its branch. */
  reportParams?: { account?: string };
  /** The user who requested the report. */
  userName: string;
}
