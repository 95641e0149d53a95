import type { nls } from "@/components/audit/audit-log/texts";

/** What somebody did. */
export interface AuditEntry {
  id: string;
  transactionDate: string;
  userName: string;
  fullName: string;
  userType: keyof typeof nls.userTypes;
  partyId: string;
  partyName: string;
  event: string;
  action: keyof typeof nls.actions;
  status: keyof typeof nls.statuses;
  restUrl: string;
  request: string;
  response: string;
}
