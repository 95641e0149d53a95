/*
 * Links to the outside page with the code REDIRECTION_INTEREST, after a question.
 */
import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls } from "../addons.texts";

const { interestRate: texts } = nls;

export default portalScreen(texts.cardHeading, { REDIRECTION_INTEREST: texts.entry }, texts);
