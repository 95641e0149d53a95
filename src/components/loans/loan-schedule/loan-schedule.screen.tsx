/*
 * Creates the schedule page with its standard labels.
 */
import { scheduleScreen } from "./loan-schedule";

export default scheduleScreen();
