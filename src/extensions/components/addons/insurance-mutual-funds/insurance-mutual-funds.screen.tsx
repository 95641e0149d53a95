/*
 * Links to the outside page with the code REDIRECTION_INSURANCE, after a question.
 */
import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls } from "../addons.texts";

const { insurance: texts } = nls;

export default portalScreen(texts.cardHeading, { REDIRECTION_INSURANCE: texts.entry }, texts);
