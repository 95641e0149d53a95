/** An entry of the audit log: something that a user did. */
export interface AuditEntry {
  id: string;
  transactionDate: string;
  userName: string;
  fullName: string;
  userType: "administrator" | "retailuser" | "corporateuser";
  partyId: string;
  partyName: string;
  event: string;
  action: "INITIATED" | "APPROVED" | "ENQUIRED" | "EDITED" | "CREATED" | "DELETED";
  status: "SUCCESSFUL" | "FAILED";
  restUrl: string;
  request: string;
  response: string;
}
