/*
 * Builds the ad hoc variant of the shared UPI transfer flow.
 */
import { nls } from "../transfer-payee-upi/texts";
import { upiTransfer } from "../transfer-payee-upi/upi-transfer";

export default upiTransfer({ heading: nls.adhocTransferVpa.header, isAdhoc: true });
