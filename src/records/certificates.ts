/** The user's certificate, and what the bank has made of the request to enrol it or to take it back. */
export interface SigningCertificate {
  idUser: string;
  authorityName: string;
  serialNumber: string;
  issueDate: string;
  expiryDate: string;
  issuerDN: string;
  /** Initiated, approved or rejected; with a "D" in front for the request to take it back. None before the first request. */
  status?: "I" | "A" | "R" | "DI" | "DA" | "DR";
  /** Why the bank has refused the last request. */
  rejectReason?: string;
}
