import { summaryScreen } from "../followed";
import { nls } from "./texts";

/** Shows the contents of an application for a loan. */
export default summaryScreen(nls.heading);
