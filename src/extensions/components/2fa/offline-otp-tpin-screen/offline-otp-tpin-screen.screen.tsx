import { nls } from "@/extensions/resources/nls/otp-tpin-screen";
import { offlineTokenScreen } from "../offline-token";

export default offlineTokenScreen({ nls, passcode: true });
