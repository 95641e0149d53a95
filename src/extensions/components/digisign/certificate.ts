/*
 * Reads the user's certificate from the bank and turns certificate details into labelled rows,
 * which the enrolment and removal screens share.
 */
import type { CallOptions } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Row } from "@/framework/elements/api/display/rows";
import type { SigningCertificate } from "@/records/certificates";
import { nls } from "./digital-signature-enroll.texts";

/**
 * The caller's options are spread last, so they win over the defaults.
 */
export const fetchSignDetails = (how?: CallOptions): Promise<SigningCertificate> =>
  baseService.fetch({ url: "digisign/digiSignDetails", version: "cz/v1", ...how });

/**
 * Accepts partial details, since a user may not have a certificate yet.
 */
export const certificateRows = (details: Partial<SigningCertificate>): Row[] => [
  { label: nls.certAuthName, value: details.authorityName },
  { label: nls.certSerNumber, value: details.serialNumber },
  { label: nls.certfrom, value: details.issueDate },
  { label: nls.certdto, value: details.expiryDate },
  { label: nls.certAuthDetail, value: details.issuerDN },
];
