import { reviewStop } from "../review-stop";
import { nls } from "./review-cancel-standing-instruction.texts";

export default reviewStop({ transactionName: nls.paymentDetails.cancelHeader, banner: nls.paymentDetails.reviewHeaderMsg });
