import { summaryScreen } from "@/components/process-management/followed";
import { nls } from "../facility-application.texts";

/** What was asked of the bank. */
export default summaryScreen(nls.componentHeader, nls.viewSubmittedApplication);
