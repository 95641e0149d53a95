/*
 * Shows any existing certificate and waits for the hardware key before the user can submit.
 * Submitting only opens the review screen.
 */
import { Alert } from "@mantine/core";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { screen } from "@/framework/screen";
import { CertificateRequest } from "../certificate-request";
import { nls } from "../digital-signature-enroll.texts";
import { digitalSignatureEnrol } from "./view-model";

/**
 * The two readings are separate: the details come from the bank, the key from the user's computer.
 * The form needs both to have finished.
 */
export default screen(
  digitalSignatureEnrol,
  (vm) => (
    <CertificateRequest details={vm.details}>
      <Alert my="md">{nls.emudraMsg}</Alert>
      <Loaded reading={vm.key} placeholder={<p role="status">{nls.keystatus2}</p>}>
        {() => (
          <FormPage sendsNothing submit={nls.submit} onSubmit={vm.verify}>
            <p role="status">{nls.keystatus1}</p>
          </FormPage>
        )}
      </Loaded>
    </CertificateRequest>
  ),
  { heading: nls.heading, reads: ["details", "key"] },
);
