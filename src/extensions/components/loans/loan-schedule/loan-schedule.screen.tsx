/*
 * Builds the shared loan schedule screen with the bank's own wording.
 */
import { scheduleScreen } from "@/components/loans/loan-schedule/loan-schedule";
import { nls } from "./texts";

export default scheduleScreen(nls.schedule);
