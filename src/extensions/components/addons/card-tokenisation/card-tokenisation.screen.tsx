/*
 * Links to the outside page with the code CARD_TOKEN_URL, after a question.
 */
import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls } from "../addons.texts";

const { cardTokenisation: texts } = nls;

export default portalScreen(texts.cardHeading, { CARD_TOKEN_URL: texts.entry }, texts);
