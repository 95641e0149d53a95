import { summaryScreen } from "@/components/process-management/followed";
import { nls } from "../facility-application.texts";

/** Shows what was applied for. */
export default summaryScreen(nls.componentHeader, nls.viewSubmittedApplication);
