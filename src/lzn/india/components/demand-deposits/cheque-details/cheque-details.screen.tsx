/*
 * Configures the shared cheque details screen with `ranges` switched off.
 */
import { chequeDetails } from "@/components/demand-deposits/cheque-details/cheque-details";

export default chequeDetails({ ranges: false });
