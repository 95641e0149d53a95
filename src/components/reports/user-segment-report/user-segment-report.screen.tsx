import { optionsOf } from "@/framework/elements/api/display/options";
import { roles, segments } from "../lists";
import { parameterScreen } from "../parameter-screen";
import { nls } from "../parameters.texts";

export default parameterScreen({
  duration: true,
  parameters: [
    { name: "userType", options: roles },
    { name: "userSegments", options: segments },
    { name: "reportType", required: true, options: async () => optionsOf(nls.reportTypes) },
  ],
});
