/*
 * Asks for the code alone, as `false` leaves out the passcode.
 */
import { offlineTokenScreen } from "../offline-token";

export default offlineTokenScreen(false);
