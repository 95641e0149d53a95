/*
 * Sets up the pension screen through `servicePortal`, with one text as heading and link label.
 */
import { nls } from "../pension-seva-portal.texts";
import { servicePortal } from "../service-portal";

export default servicePortal(nls.atalpensionHeading, { ATAL_PENSION_URL: nls.atalpensionHeading }, nls);
