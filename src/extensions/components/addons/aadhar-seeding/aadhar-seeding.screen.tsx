/*
 * Creates a portal screen with a single entry, keyed by `REDIRECTION_AADHAR`.
 */
import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls } from "../addons.texts";

const { aadharSeeding: texts } = nls;

export default portalScreen(texts.cardHeading, { REDIRECTION_AADHAR: texts.entry }, texts);
