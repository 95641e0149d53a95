/*
 * Extends the shared term deposit details with a button for a certificate and passes the result to
 * `fromAll`. The code that makes the certificate is imported on the first click, so customers who
 * don't ask for one needn't load it.
 */
import { termDeposit } from "@/components/term-deposits/td-details/term-deposit";
import { nls } from "@/components/term-deposits/td-details/texts";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import type { Deposit } from "@/records/deposits";
import { fromAll } from "../all-deposits";

/** Downloads a certificate that thanks the customer for a paperless deposit. */
const certificate = ({ id }: Deposit) => (
  <div>
    <CallButton
      variant="default"
      onClick={async () => (await import("@/framework/elements/api/confirm-screen/green-certificate")).greenCertificate(id.value)}
    >
      {nls.termDepositDetails.certificateDownload}
    </CallButton>
  </div>
);

/**
 * `certificate` is passed as a function, since it needs the deposit's id.
 */
export default fromAll(termDeposit(nls.header, certificate), {
  component: "td-details",
  family: "term-deposits",
  moduleURL: "deposit?module=CON&module=ISL",
  taskCode: "TD_I_AD",
  downloads: nls.termDepositDetails.download,
});
