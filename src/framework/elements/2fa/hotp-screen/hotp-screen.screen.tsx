import { nls } from "@/resources/nls/hotp-screen";
import { softTokenScreen } from "../soft-token";

export default softTokenScreen("hotp", nls);
