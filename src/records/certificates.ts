/** The certificate on the user's hardware key. */
export interface SigningCertificate {
  idUser: string;
  authorityName: string;
  serialNumber: string;
  issueDate: string;
  expiryDate: string;
  issuerDN: string;
}
