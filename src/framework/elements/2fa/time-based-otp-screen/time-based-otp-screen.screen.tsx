/*
 * Builds the screen for "totp" codes from the shared soft-token screen and its own texts.
 */
import { nls } from "@/resources/nls/time-based-otp-screen";
import { softTokenScreen } from "../soft-token";

export default softTokenScreen("totp", nls);
