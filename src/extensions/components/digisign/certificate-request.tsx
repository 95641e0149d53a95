import type { ReactNode } from "react";
import type { Reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import type { SigningCertificate } from "@/records/certificates";
import { certificateRows } from "./certificate";
import { nls } from "./digital-signature-enroll.texts";

/**
 * Shows the user's certificate, if the bank has one, and below it the form for a request about it. The bank doesn't say whether such a
 * request has already been made.
 */
export const CertificateRequest = ({ details, children }: { details: Reading<Partial<SigningCertificate>>; children: ReactNode }) => (
  <Loaded reading={details}>
    {(certificate) => (
      <>
        {certificate.serialNumber && (
          <PageSection heading={nls.certDetail}>
            <Rows rows={certificateRows(certificate)} />
          </PageSection>
        )}
        {children}
      </>
    )}
  </Loaded>
);
