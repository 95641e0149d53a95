/*
 * Offers the shared transfer form for saved beneficiaries.
 */
import { nls } from "./texts";
import { upiTransfer } from "./upi-transfer";

export default upiTransfer({ heading: nls.transferPayeeUpi.header, isAdhoc: false });
