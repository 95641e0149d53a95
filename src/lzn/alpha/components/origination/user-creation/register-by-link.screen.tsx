/*
 * Sets up registration by link from the shared email check and a validate-and-resend address.
 */
import { linkRegistration } from "@/components/origination/user-creation/link-registration";
import { isEmailChecked } from "@/components/origination/user-creation/model";

export default linkRegistration({ checkedAt: "registration/prospect/varificationCode/validateAndResend", isEmailChecked });
