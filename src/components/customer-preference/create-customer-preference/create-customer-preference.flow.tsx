/*
 * Sets up the flow for creating preferences from the shared one, with its own heading, transaction
 * name and sending call.
 */
import { flow } from "@/framework/elements/api/forms/flow";
import { nls as cancelQuestions } from "@/resources/nls/cancel-questions";
import { nls } from "../customer-preference.texts";
import { preferenceFlow } from "../preference-flow";
import { createPreferences } from "../preferences";

/**
 * The order matters: preferenceFlow could replace the cancel question above it, but not the
 * properties that follow it.
 */
export default flow({
  cancelQuestion: cancelQuestions.transaction,
  ...preferenceFlow,
  heading: nls.headings.createPreference,
  transactionName: nls.headings.createtransactionName,
  send: createPreferences,
});
