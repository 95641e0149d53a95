import { summaryScreen } from "../followed";
import { nls } from "./texts";

/** What was filled in for a loan. */
export default summaryScreen(nls.heading);
