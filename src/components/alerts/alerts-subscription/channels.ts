import type { AlertChannel } from "@/records/alerts";
import { nls } from "./texts";

/** The ways by which an alert reaches its user. */
export const channels: { value: AlertChannel; label: string }[] = [
  { value: "EMAIL", label: nls.emailAlert },
  { value: "SMS", label: nls.smsAlert },
  { value: "ON_SCREEN", label: nls.onScreenAlert },
  { value: "PUSH", label: nls.pushAlert },
];
