/*
 * Asks for the way of generating, the party and the status; `nls.duration` decides about the
 * period. Both choices come from fixed texts.
 */
import { optionsOf } from "@/framework/elements/api/display/options";
import { parameterScreen } from "../parameter-screen";
import { nls } from "../parameters.texts";

export default parameterScreen({
  duration: nls.duration,
  parameters: [
    { name: "generateBy", label: nls.generateBy, options: async () => optionsOf(nls.generateBys) },
    { name: "partyId", label: nls.fatcaParty },
    { name: "status", label: nls.status, options: async () => optionsOf(nls.statuses) },
  ],
});
