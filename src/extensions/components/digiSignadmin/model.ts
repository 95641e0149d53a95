import type { Answer } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";

/** Initiated, approved or rejected; with a "D" in front for a request to take the certificate back. */
export type CertificateStatus = "I" | "A" | "R" | "DI" | "DA" | "DR";
export type CertificateDecision = Exclude<CertificateStatus, "I" | "DI">;

/** A user's request for the certificate on his hardware key. */
export interface CertificateRequest {
  digiSignDetailuserId: string;
  digiSignDetailAuthorityName: string;
  digiSignDetailSerialNumber: string;
  digiSignDetailIssueDate: string;
  digiSignDetailExpiryDate: string;
  digiSignDetailIssuerDN: string;
  digiSignDetailRegistrationDate: string;
  digiSignDetailStatus: CertificateStatus;
}

export interface CertificateCriteria {
  userId: string;
  status: CertificateStatus;
  fromDate: string;
  toDate: string;
}

const version = "cz/v1";

export const fetchRequests = (criteria: CertificateCriteria): Promise<readonly CertificateRequest[]> =>
  fetchList("digiSignDetailsDtoData", {
    url: "digisign/requests",
    query: { ...criteria },
    version,
  });

export const decide = (userId: string, status: CertificateDecision, rejectReason?: string): Promise<Answer> =>
  baseService.update({ url: "digisign/requests/{userId}", version, body: { status, rejectReason } }, { userId });
