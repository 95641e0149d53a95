/*
 * Opens the registration with default settings, without sending further details.
 */
import { registration } from "./registration";

export default registration();
