import { documentsScreen } from "@/components/process-management/followed";
import { nls } from "../facility-application.texts";

/** The documents of an application for a facility. */
export default documentsScreen(nls.componentHeader);
