import { repaymentReview } from "./review";

export default repaymentReview();
