import { optionsOf } from "@/framework/elements/api/display/options";
import { roles, segments } from "../lists";
import { parameterScreen } from "../parameter-screen";
import { nls } from "../parameters.texts";

export default parameterScreen({
  duration: nls.duration,
  parameters: [
    { name: "userType", label: nls.userType, options: roles },
    { name: "userSegments", label: nls.userSegments, options: segments },
    { name: "reportType", label: nls.reportType, options: async () => optionsOf(nls.reportTypes) },
  ],
});
