/*
 * Lists requests to enrol a certificate and opens the matching review screen.
 */
import { enrolment, requestsPage } from "../request-pages";

export default requestsPage(enrolment, "review-digital-signature-enrol-admin");
