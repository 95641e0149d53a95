/*
 * Asks for a soft token code and submits it as `hotp`.
 */
import { softTokenScreen } from "../soft-token";
import { nls } from "./texts";

export default softTokenScreen("hotp", nls);
