/*
 * Lists requests to remove a certificate and opens the matching review screen.
 */
import { deEnrolment, requestsPage } from "../request-pages";

export default requestsPage(deEnrolment, "review-digital-signature-deenrol-admin");
