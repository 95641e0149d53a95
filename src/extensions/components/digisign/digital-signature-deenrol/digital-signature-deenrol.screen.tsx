/*
 * Shows the user's certificate with a button that leads to the review of its removal, or a note if
 * there is none.
 */
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { screen } from "@/framework/screen";
import { CertificateRequest } from "../certificate-request";
import { nls } from "../digital-signature-enroll.texts";
import { digitalSignatureDeenrol } from "./view-model";

/**
 * The form depends on idUser because that is the value the removal request sends.
 */
export default screen(
  digitalSignatureDeenrol,
  (vm) => (
    <CertificateRequest details={vm.details}>
      {vm.details.value?.idUser ? (
        <FormPage sendsNothing submit={nls.deEnroll} onSubmit={vm.verify}>
          {null}
        </FormPage>
      ) : (
        <EmptyState title={nls.noCertificate} />
      )}
    </CertificateRequest>
  ),
  { heading: nls.heading3, reads: "details" },
);
