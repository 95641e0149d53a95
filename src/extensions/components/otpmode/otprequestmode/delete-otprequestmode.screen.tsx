import { nls } from "@/extensions/resources/nls/otprequestmode";
import { modeReview } from "./mode-review";

export default modeReview(nls.otpcancelmode, (flow) => flow.confirmDeletion());
