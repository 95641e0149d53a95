/*
 * Shows one enrolment request and lets staff decide on it.
 */
import { decisionPage, enrolment } from "../request-pages";

export default decisionPage(enrolment);
