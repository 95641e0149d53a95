/*
 * Shows the help page about segments of users.
 */
import { HelpText } from "./help-text";

export default () => <HelpText topic="segments" />;
