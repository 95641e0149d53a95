/*
 * Shows the plain banner with the assurance from the texts beside it.
 */
import { plainBanner } from "@/components/widgets/pre-login/page-banner/plain-banner";
import { nls } from "./texts";

export default plainBanner(nls.assurance);
