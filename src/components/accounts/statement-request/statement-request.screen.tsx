import { nls } from "@/resources/nls/statement-request";
import { statementForm } from "./statement-form";

export default statementForm({ medium: "ELECTRONIC", title: nls.statementRequest.title, years: 1, review: "review-statement-request" });
