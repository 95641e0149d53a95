import { nls } from "@/resources/nls/otp-screen";
import { offlineTokenScreen } from "../offline-token";

export default offlineTokenScreen({ nls, passcode: false });
