import { nls } from "@/extensions/components/digisign/digital-signature-enroll.texts";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { screen } from "@/framework/screen";
import { CertificateRequest } from "../certificate-request";
import { digitalSignatureDeenrol } from "./view-model";

export default screen(
  digitalSignatureDeenrol,
  (vm) => (
    <CertificateRequest details={vm.details}>
      <FormPage submit={nls.deEnroll} onSubmit={vm.verify}>
        {null}
      </FormPage>
    </CertificateRequest>
  ),
  { heading: nls.heading3, reads: "details" },
);
