/*
 * Configures the shared form for electronic statements of up to one year; `review` names the
 * screen that follows.
 */
import { statementForm } from "@/components/accounts/statement-request/statement-form";
import { nls } from "@/components/accounts/statement-request/texts";
import { nls as bank } from "../statement-request.texts";

export default statementForm({
  medium: "ELECTRONIC",
  title: nls.statementRequest.title,
  note: bank.dateNote,
  years: 1,
  review: "review-statement-request",
});
