import { baseService } from "@/framework/base-models/service-base";
import type { Row } from "@/framework/elements/api/display/rows";
import { nls } from "./digital-signature-enroll.texts";

/** The user's certificate, and what the bank has made of the request to enrol it or to take it back. */
export interface SignDetails {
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

export const fetchSignDetails = (): Promise<SignDetails> => baseService.fetch({ url: "digisign/digiSignDetails", version: "cz/v1" });

export const certificateRows = (details: SignDetails): Row[] => [
  { label: nls.certAuthName, value: details.authorityName },
  { label: nls.certSerNumber, value: details.serialNumber },
  { label: nls.certfrom, value: details.issueDate },
  { label: nls.certdto, value: details.expiryDate },
  { label: nls.certAuthDetail, value: details.issuerDN },
];
