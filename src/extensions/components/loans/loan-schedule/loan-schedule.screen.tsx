import { scheduleScreen } from "@/components/loans/loan-schedule/loan-schedule";
import { nls } from "@/extensions/resources/nls/loan-schedule";

export default scheduleScreen(nls.schedule);
