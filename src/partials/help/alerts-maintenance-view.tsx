/*
 * Shows the help page about the text of an alert.
 */
import { HelpText } from "./help-text";

export default () => <HelpText topic="alerts-maintenance-view" />;
