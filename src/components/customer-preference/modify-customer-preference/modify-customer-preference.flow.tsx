/*
 * Sets up the flow for changing preferences: the shared flow with its own texts and the call that
 * updates the record.
 */
import { flow } from "@/framework/elements/api/forms/flow";
import { nls as cancelQuestions } from "@/resources/nls/cancel-questions";
import { nls } from "../customer-preference.texts";
import { preferenceFlow } from "../preference-flow";
import { updatePreferences } from "../preferences";

/**
 * Unlike the flow for creating, this one allows missing values, since stored preferences may lack
 * an approval flow or a grace period.
 */
export default flow({
  cancelQuestion: cancelQuestions.transaction,
  ...preferenceFlow,
  allowsMissing: true,
  heading: nls.headings.changePreference,
  transactionName: nls.headings.modifytransactionName,
  send: updatePreferences,
});
