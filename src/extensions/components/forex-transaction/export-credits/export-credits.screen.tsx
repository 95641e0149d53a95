/*
 * Builds a portal screen with a single entry from the bundled texts.
 */
import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls } from "./texts";

const { addOnServices: texts } = nls;

export default portalScreen(texts.cardHeading, { REDIRECTION_INSURANCE: texts.entry }, texts);
