import type { SigningCertificate } from "@/records/certificates";
import { now, today } from "../server/clock";
import { hasSigned, signingKey } from "../server/signing-key";
import { stored } from "../server/state";
import { type User, users } from "./users";

/** The certificate on a user's hardware key, and the outcome of the request to enrol or remove it. */
export interface Certificate extends SigningCertificate {
  /** Initiated, approved or rejected. A leading `D` means a request to remove the certificate. Missing before the first request. */
  status?: "I" | "A" | "R" | "DI" | "DA" | "DR";
  /** Why the bank rejected the last request. */
  rejectReason?: string;
  /** The public key, by which the bank checks signatures. */
  customer: string;
  requestDate?: string;
}

const statuses: Record<string, Certificate["status"]> = { director: "A", approver: "I" };

const certificate = ({ userName }: User): Certificate => ({
  idUser: userName,
  authorityName: "Sandbox Certifying Authority",
  ...signingKey,
  issueDate: "2026-04-01",
  expiryDate: "2029-03-31",
  issuerDN: "CN=Sandbox Certifying Authority, O=Sandbox, C=IN",
  status: statuses[userName],
  requestDate: statuses[userName] && now().toISOString(),
});

export const certificates = stored((): Certificate[] => users.map(certificate));

export const hasExpired = ({ expiryDate }: Certificate): boolean => expiryDate < today();

/** True if the text was signed with the user's enrolled key. A key is valid until it expires or the bank has approved its removal. */
export const hasUserSigned = ({ userName }: User, text: string, { signedData, digiSignRefNo }: Record<string, unknown>): boolean =>
  certificates.some(
    (certificate) =>
      certificate.idUser === userName &&
      ["A", "DI", "DR"].includes(certificate.status ?? "") &&
      !hasExpired(certificate) &&
      certificate.serialNumber === digiSignRefNo &&
      hasSigned(certificate.customer, text, String(signedData)),
  );
