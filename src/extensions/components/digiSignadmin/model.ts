import type { Answer } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";

/** Initiated (I), approved (A) or rejected (R). With a "D" in front for a request to remove the certificate. */
export type CertificateStatus = "I" | "A" | "R" | "DI" | "DA" | "DR";
export type CertificateDecision = Exclude<CertificateStatus, "I" | "DI">;

/** A user's request to enrol the certificate on their hardware key, or to remove it. */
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
