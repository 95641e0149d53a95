import { linkRegistration } from "@/components/origination/user-creation/link-registration";

export default linkRegistration("registration/prospect/varificationCode/validateAndResend");
