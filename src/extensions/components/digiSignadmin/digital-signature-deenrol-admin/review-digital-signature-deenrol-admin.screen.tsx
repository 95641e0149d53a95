/*
 * Shows one removal request and lets staff decide on it.
 */
import { decisionPage, deEnrolment } from "../request-pages";

export default decisionPage(deEnrolment);
