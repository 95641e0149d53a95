/*
 * Links to the outside page with the code BUYER_APP_URL, after a question.
 */
import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls } from "../addons.texts";

/**
 * The group is also the third argument below, for the question and its buttons.
 */
const { partners: texts } = nls;

export default portalScreen(texts.buyerApp, { BUYER_APP_URL: texts.redirect }, texts);
