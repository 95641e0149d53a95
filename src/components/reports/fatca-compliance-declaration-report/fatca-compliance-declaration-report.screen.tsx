/*
 * Asks for the shared `declarer` parameters and then the form type; `byTime` decides whether a
 * period is needed.
 */
import { optionsOf } from "@/framework/elements/api/display/options";
import { parameterScreen } from "../parameter-screen";
import { nls } from "../parameters.texts";
import { byTime, declarer } from "../tax-parameters";

export default parameterScreen({
  duration: byTime,
  parameters: [...declarer, { name: "formType", placeholder: nls.selectForm, options: async () => optionsOf(nls.formTypes) }],
});
