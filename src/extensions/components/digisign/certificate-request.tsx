import type { ReactNode } from "react";
import type { Reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import type { SigningCertificate } from "@/records/certificates";
import { certificateRows } from "./certificate";
import { nls } from "./digital-signature-enroll.texts";

/** The user's certificate and the form that asks for something to be done with it. What was asked for already only the bank knows. */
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
