/*
 * Links to the outside page with the code REDIRECTION_PENSION, after a question.
 */
import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls } from "../addons.texts";

const { submitPension: texts } = nls;

export default portalScreen(texts.cardHeading, { REDIRECTION_PENSION: texts.entry }, texts);
