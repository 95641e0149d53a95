/*
 * Exports a screen that the shared `offlineTokenScreen` creates for offline codes.
 */
import { nls } from "@/extensions/components/2fa/otp-tpin-screen.texts";
import { offlineTokenScreen } from "../offline-token";

export default offlineTokenScreen({ nls, passcode: true });
