import { chequeDetails } from "@/components/demand-deposits/cheque-details/cheque-details";
import { nls } from "./texts";

export default chequeDetails({ ranges: true, keepsNumber: true, help: nls.messages.digits });
