/*
 * Opens the link registration with the default e-mail check.
 */
import { linkRegistration } from "./link-registration";

export default linkRegistration();
