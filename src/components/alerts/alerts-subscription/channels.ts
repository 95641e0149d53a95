import type { AlertChannel } from "@/records/alerts";
import { nls } from "./texts";

/** The channels by which users can receive an alert. */
export const channels: { value: AlertChannel; label: string }[] = [
  { value: "EMAIL", label: nls.emailAlert },
  { value: "SMS", label: nls.smsAlert },
  { value: "ON_SCREEN", label: nls.onScreenAlert },
  { value: "PUSH", label: nls.pushAlert },
];
