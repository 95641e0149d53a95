/*
 * Sets up the locator screen through `servicePortal`, with its own heading and link label.
 */
import { nls } from "../door-step-banking.texts";
import { servicePortal } from "../service-portal";

export default servicePortal(nls.atmLocatorHeading, { LOCATOR_URL: nls.applytoLocator }, nls);
