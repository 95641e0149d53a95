import type { ReactNode } from "react";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import type { Reading } from "@/framework/elements/api/calls/reading";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import type { SigningCertificate } from "@/records/certificates";
import { certificateRows } from "./certificate";
import { nls } from "./digital-signature-enroll.texts";

interface Props {
  details: Reading<SigningCertificate>;
  /** The states of a request that was made and was approved. */
  initiated: SigningCertificate["status"];
  authorised: SigningCertificate["status"];
  /** The states in which the bank takes the request, and what is said in the others. */
  from: readonly SigningCertificate["status"][];
  otherwise: string;
  /** The form that makes the request. */
  children: ReactNode;
}

/** The user's certificate, with the form unless the request was made already. */
export const CertificateRequest = ({ details, initiated, authorised, from, otherwise, children }: Props) => (
  <Loaded reading={details}>
    {(certificate) => {
      const made = { [initiated!]: nls.reqMsg2, [authorised!]: nls.reqMsg1 }[certificate.status ?? ""];
      const possible = from.includes(certificate.status);
      const reason = made ?? (possible ? undefined : otherwise);
      const isEnrolled = ["A", "DI", "DR"].includes(certificate.status ?? "");
      if (reason === otherwise && !isEnrolled) return <EmptyState title={otherwise} />;
      const refused = possible && (certificate.status === "R" || certificate.status === "DR");
      return (
        <>
          <PageSection heading={nls.certDetail}>
            <Rows rows={[...certificateRows(certificate), { label: nls.rejectReason, value: certificate.rejectReason }]} />
            {(reason || refused) && <p role="status">{reason ?? nls.refused}</p>}
          </PageSection>
          {!reason && children}
        </>
      );
    }}
  </Loaded>
);
