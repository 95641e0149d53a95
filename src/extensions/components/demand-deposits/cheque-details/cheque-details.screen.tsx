import { chequeDetails } from "@/components/demand-deposits/cheque-details/cheque-details";
import { nls } from "@/extensions/resources/nls/cheque-details";

export default chequeDetails({ ranges: true, keepsNumber: true, help: nls.messages.digits });
