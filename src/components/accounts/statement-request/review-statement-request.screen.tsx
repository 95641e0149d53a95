import { nls } from "@/resources/nls/statement-request";
import { statementReview } from "./statement-review";

export default statementReview(() => ({ header: nls.header, banner: nls.reviewHeader }));
