import { documentsScreen } from "../followed";
import { nls } from "../loan-application-listing.texts";

/** The documents of an application for a loan. */
export default documentsScreen(nls.header);
